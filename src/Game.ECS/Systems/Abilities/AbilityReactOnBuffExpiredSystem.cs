/*
 * Offers each expired buff to the marked abilities that watch the buff's owner, and casts those
 * that pass both the roll and the key check.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Buffs;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that follow the end of a buff.</summary>
public sealed class AbilityReactOnBuffExpiredSystem : AbilityReactionSystem<AbilityReact.OnBuffExpired, BuffExpiredEvent>
{
    protected override Entity GetSubject(in BuffExpiredEvent buff) => buff.BuffOwnerEntityId;

    protected override void React(ref AbilityComponent ability, in BuffExpiredEvent buff)
    {
        // A null conditionExpireBuffKey lets any buff through.
        if (RandomUtils.Roll(ability.model.ReactOnBuffExpiredChance) && Fits(ability.model.Def.conditionExpireBuffKey, buff.BuffKey))
            TryCast(ability);
    }
}
