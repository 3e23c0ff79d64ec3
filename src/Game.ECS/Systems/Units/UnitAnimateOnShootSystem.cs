/*
 * Passes each current shot on to the animator if the weapon entity has a UnitComponent: a unit
 * carries its weapon on its own entity, so shots from other weapons are skipped.
 */
using Game.ECS.Components.Units;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Units;

/// <summary>A unit's weapon kicks with every shot.</summary>
public sealed class UnitAnimateOnShootSystem : SystemBase
{
    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly UnitAnimatorSystem animation;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var shot in shots.Current)
            if (units.Has(shot.WeaponEntityId))
                animation.Shoot(shot.WeaponEntityId);
    }
}
