/*
 * Offers each finished jump of a live unit to the marked abilities and casts them on a successful
 * roll.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come with the landing of an enemy.</summary>
public sealed class AbilityReactOnJumpFinishSystem : AbilityReactionSystem<AbilityReact.OnUnitJumpFinish, UnitJumpFinishedEvent>
{
    protected override Entity GetSubject(in UnitJumpFinishedEvent landing) => landing.UnitEntityId;

    /// <summary>
    /// The subject is the unit that landed, so an ability of any other owner reacts only if
    /// ConditionReactOnOwnerOnly is off.
    /// </summary>
    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => WatchesUnlessExcepted(ability, subject);

    protected override void React(ref AbilityComponent ability, in UnitJumpFinishedEvent landing) =>
        TryCast(ability, Roll(ability.model.ReactOnUnitJumpFinishChance));
}
