/*
 * Offers each hit on a live hero to the marked abilities that watch that hero, and casts them with
 * the damage dealer as their remembered target.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer a hit on a hero whose health is low enough.</summary>
public sealed class AbilityReactOnHeroDamageSystem : AbilityReactionSystem<AbilityReact.OnHeroDamage, HeroDamagedEvent>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    protected override Entity GetSubject(in HeroDamagedEvent damage) => damage.HeroId;

    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => WatchesUnlessExcepted(ability, subject);

    protected override void React(ref AbilityComponent ability, in HeroDamagedEvent damage)
    {
        var model = ability.model;
        // The ratio is read when the event is handled, and the limit itself counts: 0.3 admits a
        // hero at 0.3 but not at 0.31. The dealer is stored before the cast, for the
        // LAST_UNIT_DAMAGE_DEALER selector.
        if (heroes.Get(damage.HeroId).model.HealthRatio <= model.ConditionHealthPercent && RandomUtils.Roll(model.ReactOnHeroDamageChance))
            TryCast(ability, ref ability.targetUnitLastDamageDealer, damage.UnitDealerId);
    }
}
