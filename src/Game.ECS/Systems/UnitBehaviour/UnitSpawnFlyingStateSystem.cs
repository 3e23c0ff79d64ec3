using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Lowers a new flyer from the sky, then sends it to its spot. From the start it targets the player's hero.</summary>
public sealed class UnitSpawnFlyingStateSystem : SystemBase
{
    // The share of the remaining height that it loses in a sixtieth of a second, once it has sunk for a second.
    const float FastestSinking = 0.1f;
    const float Arrival = 0.05f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.SpawnFlying> descents;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;

    Filter sinking;
    Filter played;

    public override void OnAwake()
    {
        sinking = World.Filter.With<UnitComponent>().With<UnitStates.SpawnFlying>().Build();
        played = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in sinking)
        {
            ref var unit = ref units.Get(entity);
            ref var descent = ref descents.Get(entity);
            ref var position = ref positions.Get(entity).position;
            if (unit.model.IsConjured || unit.model.IsChildUnit)
                unit.stateMachine.StartWaitTarget();
            else if (Vector3.Distance(position, descent.spawnPosition) <= Arrival)
                unit.stateMachine.FinishSpawn();
            else
            {
                descent.currentDuration = MathF.Min(descent.currentDuration + deltaTime, 1);
                position = Vector3.Lerp(descent.spawnPosition, position, MathF.Pow(1 - descent.currentDuration * FastestSinking, 60 * deltaTime));
                if (!targets.Has(entity))
                    LookAtPlayed(unit);
            }
        }
    }

    void LookAtPlayed(in UnitComponent unit)
    {
        foreach (var hero in played)
            targets.Set(unit.selfEntity, new() { targetEntity = hero, targetPoint = positions.Get(hero).position + Vector3.UnitY, keepTargetDelay = unit.model.KeepTargetTime });
    }
}
