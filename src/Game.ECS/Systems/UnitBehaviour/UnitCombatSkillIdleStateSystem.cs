/*
 * Ends the SkillIdle state of each unit without an AbilityOwnerCastMarker; the filter does the
 * whole check, so the marker must be set before this system first sees the state.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A unit holds its fire for as long as it casts.</summary>
public sealed class UnitCombatSkillIdleStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;

    Filter done;

    public override void OnAwake() => done = World.Filter.With<UnitComponent>().With<UnitStates.Combat.SkillIdle>().Without<AbilityOwnerCastMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in done)
            units.Get(entity).stateMachine.FinishSkill();
    }
}
