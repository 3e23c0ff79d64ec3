/*
 * Counts the hits of a hero against two steps of the ability, one for all hits and one for
 * critical hits, and casts when both are due.
 */
using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come with every so many hits of their hero.</summary>
public sealed class AbilityReactOnShotHitSystem : AbilityReactionSystem<AbilityReact.OnShotHit, HeroShotHitEvent>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    protected override Entity GetSubject(in HeroShotHitEvent hit) => hit.HeroEntityId;

    protected override void React(ref AbilityComponent ability, in HeroShotHitEvent hit)
    {
        if (heroes.Get(ability.ownerEntity).model is not { } hero)
            return;
        var model = ability.model;
        // A hit that is not critical counts as 0, which is no multiple, so an ability with a
        // critical step waits for a critical hit.
        var isDue = IsDue(model.ConditionShotHits, hero.ShotHitCount) && IsDue(model.ConditionShotCriticalHits, hit.IsCritical ? hero.ShotHitCriticalCount : 0);
        if (abilitiesSystem.CheckCastNotify(When(isDue), ability))
            return;
        // The damage must be in the model before the cast executes, and a refused cast must leave
        // it alone. TryCast has no room for this step between check and cast.
        model.LastHitDamage = hit.DamageAmount;
        Log.Info($"Skill react: ShootCount - {model.Guid}");
        abilitiesSystem.CastAndExecute(ability);
    }

    /// <summary>
    /// A step below 1 switches the condition off. With a step of 3, counts 3 and 6 are due and 4 is
    /// not.
    /// </summary>
    static bool IsDue(int step, int count) => step < 1 || IsEvery(step, count);
}
