/*
 * Answers a repaired barricade by rolling for each marked ability and casting it with the
 * barricade's hero as its remembered target. The base class drops the event if that hero is no
 * longer live.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer when any barricade is mended.</summary>
public sealed class AbilityReactOnBarricadeRepairedSystem : AbilityReactionSystem<AbilityReact.OnBarricadeRepaired, BarricadeRepairedEvent>
{
    protected override Entity GetSubject(in BarricadeRepairedEvent barricade) => barricade.HeroEntityId;

    /// <summary>
    /// Replaces the owner test, so ConditionReactOnOwnerOnly has no effect here.
    /// </summary>
    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => true;

    protected override void React(ref AbilityComponent ability, in BarricadeRepairedEvent barricade)
    {
        // The hero is stored before the cast runs, so that the LAST_BARRICADE_REPAIRED selector
        // can find it.
        if (RandomUtils.Roll(ability.model.ReactOnBarricadeRepairedChance))
            TryCast(ability, ref ability.targetHeroBarricadeRepaired, barricade.HeroEntityId);
    }
}
