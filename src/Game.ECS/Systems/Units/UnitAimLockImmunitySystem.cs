/*
 * Counts down each unit's immunity to aim lock in place and removes the marker in the update where
 * the remaining duration reaches zero or less.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

public sealed class UnitAimLockImmunitySystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitImmuneToAimLockMarker> immunities;

    Filter immune;

    public override void OnAwake() => immune = World.Filter.With<UnitImmuneToAimLockMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in immune)
            if ((immunities.Get(entity).duration -= deltaTime) <= 0)
                immunities.Remove(entity);
    }
}
