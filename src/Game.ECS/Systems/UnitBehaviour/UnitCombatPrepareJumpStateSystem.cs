/*
 * Counts down the delay kept in each unit's PrepareJump state and calls Jump on the state machine
 * in the first frame in which it is used up; UnitCombatJumpStateSystem then flies the unit.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A jumper gathers itself before it takes off.</summary>
public sealed class UnitCombatPrepareJumpStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.PrepareJump> preparations;

    Filter preparing;

    public override void OnAwake() => preparing = World.Filter.With<UnitComponent>().With<UnitStates.Combat.PrepareJump>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in preparing)
            if ((preparations.Get(entity).delay -= deltaTime) <= 0)
                units.Get(entity).stateMachine.Jump();
    }
}
