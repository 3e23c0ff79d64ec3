/*
 * Answers on demand rather than by its own update: HeroOnGuardStateSystem counts down the hero's
 * autoCastDelay and calls CheckAutoCast when it has run out. The answer is the SkillGuid of a
 * usable ability, which the caller publishes as a request.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Domain;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Abilities;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Heroes;

/// <summary>Says which skill a hero should cast unasked, for players who leave that to the squad. A hero in hiding keeps quiet.</summary>
public sealed class HeroAbilityAutoCastSystem : SystemBase
{
    const float CheckEvery = 1;

    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly AbilitiesSystem abilitiesSystem;

    Filter abilitiesFilter;

    public override void OnAwake() =>
        abilitiesFilter = World.Filter.With<AbilityComponent>().With<AbilityActivatableMarker>().Without<AbilityCooldownMarker>().Build();

    public override void OnUpdate(float deltaTime) { }

    public bool CheckAutoCast(ref HeroComponent hero, [NotNullWhen(true)] out string? skillGuid)
    {
        skillGuid = null;
        // Set before the checks, so a refusal also costs the full wait and the abilities aren't
        // searched in every frame.
        hero.autoCastDelay = CheckEvery;
        if (hidden.Has(hero.selfEntity) || !hero.model.IsAbilityCharged || !properties.Get(GameProperties.Booleans.PlayerAutoCast))
            return false;
        foreach (var entity in abilitiesFilter)
        {
            ref var ability = ref abilities.Get(entity);
            // The loop runs on after a match, so among several usable abilities the last in the
            // filter's order is chosen.
            if (ability.ownerEntity == hero.selfEntity && abilitiesSystem.CanUseAbility(ability, react: false, out _))
                skillGuid = ability.model.SkillGuid;
        }
        return skillGuid != null;
    }
}
