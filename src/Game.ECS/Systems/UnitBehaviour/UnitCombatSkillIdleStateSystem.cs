using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// A unit holds its fire for as long as it casts.
public sealed class UnitCombatSkillIdleStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCasterComponent> casters;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;

    Filter casting;

    public override void OnAwake() => casting = World.Filter.With<UnitComponent>().With<UnitStates.Combat.SkillIdle>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in casting)
            if (!casts.TryGet(entity, out var cast))
                units.Get(entity).stateMachine.FinishSkill();
            else if (abilities.TryGet(cast.ownerCastAbility, out var ability))
                casters.Get(entity).castProgress = ability.model.CastProgress;
    }
}
