/*
 * Answers a destroyed barricade by rolling for each marked ability and casting it with the
 * barricade's hero as its remembered target. The base class drops the event if that hero is no
 * longer live.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer when any barricade falls.</summary>
public sealed class AbilityReactOnBarricadeDestroyedSystem : AbilityReactionSystem<AbilityReact.OnBarricadeDestroyed, BarricadeDestroyedEvent>
{
    protected override Entity GetSubject(in BarricadeDestroyedEvent barricade) => barricade.HeroEntityId;

    /// <summary>
    /// Replaces the owner test, so ConditionReactOnOwnerOnly has no effect here.
    /// </summary>
    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => true;

    protected override void React(ref AbilityComponent ability, in BarricadeDestroyedEvent barricade)
    {
        // The hero is stored before the cast runs, so that the LAST_BARRICADE_DESTROYED selector
        // can find it.
        if (RandomUtils.Roll(ability.model.ReactOnBarricadeDestroyedChance))
            TryCast(ability, ref ability.targetHeroBarricadeDestroyed, barricade.HeroEntityId);
    }
}
