using Engine.Reactive;
using Game.Domain.Units;

namespace Game.ECS.DynamicData;

/// <summary>The bar of a raid boss at the edge of the screen.</summary>
public sealed class RaidBossStatusBarUiDynamicData(Lifetime lifetime) : IUiDynamicData
{
    public Atom<AliveUnitModel> Unit { get; } = new(null!, lifetime);

    public Atom<bool> IsCasting { get; } = new(false, lifetime);

    /// <summary>The skill that the boss casts, or cast last.</summary>
    public Atom<string> SkillKey { get; } = new("", lifetime);

    /// <summary>From 0 to 1.</summary>
    public Atom<float> CastProgress { get; } = new(0, lifetime);
}
