/*
 * Offers each empty magazine to the marked abilities and casts them on a successful roll. The
 * subject is the weapon entity, so an ability tied to its owner reacts only if that owner is the
 * same entity.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come with the last round of a magazine.</summary>
public sealed class AbilityReactOnOutOfAmmoSystem : AbilityReactionSystem<AbilityReact.OnOutOfAmmo, WeaponOutOfAmmoEvent>
{
    protected override Entity GetSubject(in WeaponOutOfAmmoEvent empty) => empty.WeaponId;

    protected override void React(ref AbilityComponent ability, in WeaponOutOfAmmoEvent empty)
    {
        if (RandomUtils.Roll(ability.model.ReactOnOutOfAmmoChance))
            TryCast(ability);
    }
}
