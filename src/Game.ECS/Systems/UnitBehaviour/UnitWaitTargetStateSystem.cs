/*
 * Runs down the wait of each unit in this state and starts combat through its state machine when
 * the time is over.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A unit that has arrived waits a moment before it fights.</summary>
public sealed class UnitWaitTargetStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.WaitTarget> waits;

    Filter waiting;

    public override void OnAwake() => waiting = World.Filter.With<UnitComponent>().With<UnitStates.WaitTarget>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // The time must fall below zero, so a wait of 0 ends in the first update that has any
        // length.
        foreach (var entity in waiting)
            if ((waits.Get(entity).duration -= deltaTime) < 0)
                units.Get(entity).stateMachine.StartCombat();
    }
}
