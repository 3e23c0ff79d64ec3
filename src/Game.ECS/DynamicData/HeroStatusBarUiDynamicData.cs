using Engine.Reactive;
using Game.Domain.Heroes;

namespace Game.ECS.DynamicData;

public sealed class HeroStatusBarUiDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    public Atom<HeroModel> Hero { get; } = new(null!, lifetime);

    /// <summary>0 in cover, 1 when the hero has taken aim.</summary>
    public Atom<float> AimTransition { get; } = new(0, lifetime);

    public Atom<bool> IsHiding { get; } = new(false, lifetime);
}
