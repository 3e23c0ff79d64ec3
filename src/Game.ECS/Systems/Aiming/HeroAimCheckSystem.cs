using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Aiming;

/// <summary>Marks how far each hero has risen to aim.</summary>
public sealed class HeroAimCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<AimingTransitionMarker> risen;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
        {
            var weight = heroes.Get(hero).aimingWeight;
            aiming.Toggle(hero, weight >= 1);
            risen.Toggle(hero, weight > 0);
        }
    }
}
