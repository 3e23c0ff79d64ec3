/*
 * Uses hero hit events as the moment to compare the owner's bounce total with the one this ability
 * saw last, and casts when the new total is a multiple of the ability's step.
 */
using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that come with every so many bounces of their hero's shots.</summary>
public sealed class AbilityReactOnBouncesCountSystem : AbilityReactionSystem<AbilityReact.OnBouncesCount, HeroShotHitEvent>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    protected override Entity GetSubject(in HeroShotHitEvent hit) => hit.HeroEntityId;

    protected override void React(ref AbilityComponent ability, in HeroShotHitEvent hit)
    {
        // Hits also arrive while the total stands still. Without this test a step of 3 would cast
        // again on each hit for as long as the total stayed at 6.
        if (heroes.Get(ability.ownerEntity).model is not { } hero || hero.BouncesCount == ability.lastBounceCount)
            return;
        // Stored before the cast is tried, so a refused cast is not tried again at the same total.
        ability.lastBounceCount = hero.BouncesCount;
        if (TryCast(ability, When(IsEvery(ability.model.ReactOnBounceCount, hero.BouncesCount))))
            Log.Info($"Ability react: Bounce count - {ability.model.Guid} - {ability.model.ReactOnBounceCount} / {hero.BouncesCount}");
    }
}
