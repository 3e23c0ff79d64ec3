/*
 * Spawns a cast unit at the caster's castRoot when the caster enters the SkillAtTarget state, and
 * has it destroyed when the caster leaves. The processor calls InitState and CleanupState for that
 * and keeps the spawned entity in the state between them. OnUpdate finishes the skill of casters
 * that have no AbilityOwnerCastMarker any more.
 */
using Game.Domain.Units;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Some casts put a unit of their own on the caster for as long as they take: shooting it breaks the cast.</summary>
public sealed class UnitCombatSkillAtTargetSystem : SystemBase
{
    const string CastRoot = "CastRoot";

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.SkillAtTarget> skills;
    [Inject] readonly ComponentStore<UnitChildRootsComponent> childRoots;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityCastUnitComponent> castUnits;
    [Inject] readonly RequestChannel<UnitDestroyRequest> destroy;
    [Inject] readonly UnitsSpawnSystem spawner;

    StateProcessor<UnitCombatSkillAtTargetStateComponent> processor;

    public override void OnAwake() => processor = new(World.Filter.With<UnitComponent>().With<UnitStates.Combat.SkillAtTarget>().Build(), InitState, CleanupState);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        // The marker alone decides, so a caster without a cast unit also stays until its cast is
        // over. It has to be set before the state is first processed, or the skill ends at once.
        foreach (var entity in processor.Entities)
            if (!casts.Has(entity))
                units.Get(entity).stateMachine.FinishSkill();
    }

    public override void Dispose() => processor.Dispose();

    UnitCombatSkillAtTargetStateComponent InitState(Entity caster)
    {
        // The checks below run from left to right, so no spawn command is executed when the
        // ability names no cast unit or the caster has no castRoot.
        var abilityEntity = skills.Get(caster).abilityEntity;
        if (abilities.Get(abilityEntity).model?.CastUnit is not { } key || childRoots.Get(caster).castRoot is not { } root
            || World.Execute(new SpawnUnitCommand(key, CastRoot), default(string)) is not { } guid)
            return default;
        World.Execute(new SetupLocationUnitScalingCommand(guid));
        var castUnit = spawner.Spawn(guid, root.Rotation, root.Position, grounded: true, Entity.Invalid, caster, root);
        castUnits.Set(castUnit, new() { abilityEntity = abilityEntity });
        return new(castUnit);
    }

    void CleanupState(UnitCombatSkillAtTargetStateComponent cast)
    {
        // The cast unit may be gone already, or InitState may have spawned none.
        if (World.IsLive(cast.CastUnitEntity))
            destroy.Publish(new(cast.CastUnitEntity));
    }

    readonly record struct UnitCombatSkillAtTargetStateComponent(Entity CastUnitEntity);
}
