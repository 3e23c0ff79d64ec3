/*
 * Counts down a wait on each unit that may cast and is not casting already. When it runs out, the
 * system looks through the ability entities for one that the unit owns and can use, and publishes
 * a request to activate it. It only asks; the cast itself is not done here.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Abilities;

namespace Game.ECS.Systems.Units;

/// <summary>Every so often a unit that may cast tries its skill.</summary>
public sealed class UnitAllowCastCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCasterComponent> casters;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityCooldownMarker> coolingDown;
    [Inject] readonly RequestChannel<SkillActivateByOwnerRequest> activations;

    Filter allowed;
    Filter unitAbilities;

    public override void OnAwake()
    {
        allowed = World.Filter.With<UnitComponent>().With<UnitCasterComponent>().With<UnitAllowCastMarker>().Without<AbilityOwnerCastMarker>().Build();
        unitAbilities = World.Filter.With<AbilityComponent>().With<UnitAbilityMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in allowed)
        {
            ref var caster = ref casters.Get(entity);
            if ((caster.abilityCheckCooldown -= deltaTime) > 0)
                continue;
            // The wait starts afresh even if no skill turns out to be ready, so the next try is a
            // whole period away. Overshoot is dropped: 0.1 left and a step of 0.3 give -0.2, and
            // the wait is still the full cooldown.
            caster.abilityCheckCooldown = units.Get(entity).model.AbilityCooldown;
            if (GetSkillToCast(entity) is { } skillGuid)
                activations.Publish(new(entity, skillGuid));
        }
    }

    // The first skill that is ready, so that a unit with several uses them in turn.
    string? GetSkillToCast(Entity unit)
    {
        foreach (var entity in unitAbilities)
        {
            ref var ability = ref abilities.Get(entity);
            if (ability.ownerEntity == unit && ability.model.IsActivatable && !coolingDown.Has(entity))
                return ability.model.SkillGuid;
        }
        return null;
    }
}
