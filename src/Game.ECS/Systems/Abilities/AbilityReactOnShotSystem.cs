/*
 * Casts an ability on a weapon shot when the roll succeeds and the owner's shot count is a
 * multiple of its step, then lets the ability modify the projectile that was fired.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come with every so many shots of their hero, and add to that shot.</summary>
public sealed class AbilityReactOnShotSystem : AbilityReactionSystem<AbilityReact.OnShot, WeaponShotEvent>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly AbilityExecuteSystem executeSystem;

    /// <summary>
    /// There must still be a projectile to modify. Entity.Invalid makes the base class drop the
    /// event.
    /// </summary>
    protected override Entity GetSubject(in WeaponShotEvent shot) => World.IsLive(shot.ProjectileEntityId) ? shot.WeaponEntityId : Entity.Invalid;

    protected override void React(ref AbilityComponent ability, in WeaponShotEvent shot)
    {
        if (heroes.Get(ability.ownerEntity).model is not { } hero)
            return;
        var model = ability.model;
        // With ConditionShots at 4, shots 4 and 8 qualify; a step of 0 never does. The projectile
        // is changed only after a cast that went through.
        if (TryCast(ability, When(RandomUtils.Roll(model.ReactOnShotChance) && IsEvery(model.ConditionShots, hero.ShotCount))))
            executeSystem.ExecuteModifyProjectile(ability, shot.ProjectileEntityId);
    }
}
