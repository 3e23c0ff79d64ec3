using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>After a moment, a new walker sets out for its spot. One without a spot fights where it is.</summary>
public sealed class UnitSpawnStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Spawn> spawns;

    Filter spawning;

    public override void OnAwake() => spawning = World.Filter.With<UnitComponent>().With<UnitStates.Spawn>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in spawning)
            if ((spawns.Get(entity).duration -= deltaTime) < 0)
                units.Get(entity).stateMachine.FinishSpawn();
    }
}
