/*
 * Offers each cast event to the marked abilities that watch the owner of the cast skill, and casts
 * those that pass a roll, a key check and a check of how the cast came about.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come along when another one is cast.</summary>
public sealed class AbilityReactOnActiveCastSystem : AbilityReactionSystem<AbilityReact.OnActiveCast, AbilityCastEvent>
{
    protected override Entity GetSubject(in AbilityCastEvent cast) => abilities.Get(cast.SkillEntityId).ownerEntity;

    protected override void React(ref AbilityComponent ability, in AbilityCastEvent cast)
    {
        var model = ability.model;
        // With conditionReactOnReactionCastOnly set, an event whose ActiveCast is true is refused;
        // without it both kinds pass.
        if (RandomUtils.Roll(model.ReactOnActiveCastChance)
            && Fits(model.Def.conditionActiveCastKey, abilities.Get(cast.SkillEntityId).model.Key)
            && !(cast.ActiveCast && model.Def.conditionReactOnReactionCastOnly))
            TryCast(ability);
    }
}
