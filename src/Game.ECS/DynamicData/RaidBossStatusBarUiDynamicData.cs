using Engine.Reactive;
using Game.Domain.Units;

namespace Game.ECS.DynamicData;

/// The bar of a raid boss at the edge of the screen.
public sealed class RaidBossStatusBarUiDynamicData(Lifetime lifetime) : IUiDynamicData
{
    public Atom<AliveUnitModel> Unit { get; } = new(null!, lifetime);

    public Atom<bool> IsCasting { get; } = new(false, lifetime);

    /// The skill that he casts, or cast last.
    public Atom<string> SkillKey { get; } = new("", lifetime);

    /// From 0 to 1.
    public Atom<float> CastProgress { get; } = new(0, lifetime);
}
