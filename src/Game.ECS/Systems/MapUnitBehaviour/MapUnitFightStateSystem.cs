/*
 * Lets armed units in the Fight state shoot for show: when a unit's delay runs out, its animation
 * and muzzle effect play and a new delay is drawn. TakeAim stops the unit and draws the first
 * delay, from a narrower range. No damage request is published.
 */
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.MapUnits;
using Game.ECS.Systems.Weapons;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>Enemies on the map fire back now and then, and never hit.</summary>
public sealed class MapUnitFightStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<MapUnitFightStateComponent> states;
    [Inject] readonly MapUnitAnimatorSystem bodies;
    [Inject] readonly WeaponMuzzleEffectSystem muzzles;

    StateProcessor<MapUnitFightStateComponent> processor;

    public override void OnAwake() =>
        processor = new(World.Filter.With<MapUnitComponent>().With<MapUnitStates.Fight>().With<WeaponComponent>().Build(), TakeAim);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var unit in processor.Entities)
        {
            // Held by reference, so that both the countdown and the new delay end up in the
            // component.
            ref var delay = ref states.Get(unit).shootDelay;
            delay -= deltaTime;
            if (delay > 0)
                continue;
            // Drawn for each unit and shot, so that units that began together don't keep firing in
            // step.
            delay = RandomUtils.Range(1, 4);
            bodies.Shoot(unit);
            muzzles.PlayMuzzle(unit);
        }
    }

    public override void Dispose() => processor.Dispose();

    MapUnitFightStateComponent TakeAim(Entity unit)
    {
        World.StopNavigation(unit);
        return new() { shootDelay = RandomUtils.Range(1, 2) };
    }

    struct MapUnitFightStateComponent
    {
        public float shootDelay;
    }
}
