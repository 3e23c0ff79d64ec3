/*
 * Works through the queued damage requests and settles each hit on either the barricade or the
 * body. Strike makes that choice and reports the outcome; a body hit may be shared with a friend,
 * whose part goes back into the same channel as a new request and is judged by the friend's own
 * state and resistance. Damage is applied through ApplyDamageToHeroCommand, and the model is read
 * again right after it to learn whether the barricade or the hero has fallen, so that order must
 * stay. Events go out for the next frame.
 */
using Game.Domain;
using Game.Domain.Heroes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Abilities;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.ECS.Systems.Heroes;

/// <summary>Decides whether the barricade or the hero takes a hit, and what is left of either afterwards.</summary>
public sealed class HeroDamageSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroDamageRequest> hits;
    [Inject] readonly EventChannel<HeroDamagedEvent> damaged;
    [Inject] readonly EventChannel<HeroDiedEvent> died;
    [Inject] readonly EventChannel<BarricadeDestroyedEvent> barricadeDestroyed;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;
    [Inject] readonly ComponentStore<HeroInvulnerabilityMarker> invulnerable;
    [Inject] readonly ComponentStore<HeroStates.Cover> inCover;
    [Inject] readonly ComponentStore<HeroBarricadeComponent> barricades;
    [Inject] readonly ComponentStore<HeroDamageTransferMarker> transfers;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<AbilityProjectileMarker> abilityProjectiles;
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly AbilityReactOnLethalDamageSystem lastResorts;

    float Multiplier => properties.Get(GameProperties.Float.DamageToHeroesMultiplier);

    public override void OnUpdate(float deltaTime)
    {
        // Each hit is checked just before it strikes, because an earlier one in the same loop may
        // have killed the hero.
        foreach (var hit in hits.Consume())
            if (CanBeHurt(hit.HeroId))
                Strike(hit, heroes.Get(hit.HeroId).model);
    }

    bool CanBeHurt(Entity hero) =>
        heroes.Has(hero) && !dead.Has(hero) && !invulnerable.Has(hero) && !properties.Get(GameProperties.Booleans.PlayerImmortality);

    void Strike(in HeroDamageRequest hit, HeroModel model)
    {
        var hero = hit.HeroId;
        // Cover counts only while the hero is in it behind a standing barricade; a hit flagged
        // DamageThroughCover goes to the body regardless.
        var isCovered = !hit.DamageThroughCover && inCover.Has(hero) && barricades.Has(hero) && !model.IsBarricadeDestroyed;
        var barricadeDamage = BarricadeDamageOf(hit);
        // Resist is a share: 0.2 turns 100 into 80, while -0.5 turns it into 150. Multiplier is
        // still left out and comes in where the damage is applied.
        var damage = hit.Damage * Rest(model.Resist);

        if (isCovered)
            StrikeBarricade(hero, model, barricadeDamage);
        else if (!TryStrikeHero(hit, model, ref damage))
            return;

        // A covered hit also reports the damage the body would have taken, so listeners have to
        // look at isCovered.
        damaged.NextFrame(new HeroDamagedEvent(
            hero, hit.UnitDealerId, hit.ProjectileSourceId, barricadeDamage, damage, hit.Damage, hit.ImpactPosition, isCovered));
    }

    /// <summary>
    /// The first model found decides: the ability projectile's, then the dealing unit's, and the
    /// request's own value if there is neither.
    /// </summary>
    BigDouble BarricadeDamageOf(in HeroDamageRequest hit) =>
        abilityProjectiles.Get(hit.ProjectileSourceId).model?.BarricadeDamage ?? units.Get(hit.UnitDealerId).model?.BarricadeDamage ?? hit.BarricadeDamage;

    void StrikeBarricade(Entity hero, HeroModel model, BigDouble damage)
    {
        World.Execute(new ApplyDamageToHeroCommand(model.Guid, damage * Rest(model.BarricadeResist) * Multiplier, IsCovered: true));
        // Strike comes here only while the barricade stands, so this is true just for the hit that
        // breaks it.
        if (model.IsBarricadeDestroyed)
            barricadeDestroyed.NextFrame(new BarricadeDestroyedEvent(hero));
    }

    /// <summary>Subtracts from the damage the share that a friend takes. False if an ability has saved the hero from the whole hit.</summary>
    bool TryStrikeHero(in HeroDamageRequest hit, HeroModel model, ref BigDouble damage)
    {
        var hero = hit.HeroId;
        var friend = transfers.Get(hero).commonReceiverId;
        // A receiver who is hit keeps the whole damage; passing it on to themselves would queue
        // new requests again and again.
        var canBear = friend != hero && heroes.Has(friend) && !dead.Has(friend);
        var share = canBear ? BigDouble.Max(model.HeroDamageTransferPercent, 0) : 0;
        // With 80 damage and a share of 0.25, the hero keeps 60 and the friend is sent 20.
        var ownDamage = damage * Rest(share);
        // Tested before anything is applied or passed on, so a saved hero costs the friend
        // nothing. The ability is asked only if the hero's own part would be lethal.
        if (model.WouldFallTo(ownDamage * Multiplier) && IsSaved(hero))
            return false;

        if (share > 0)
            PassOn(hit, friend, damage, share);
        // Assigned after PassOn, which needs the undivided damage; through the ref, Strike reports
        // the reduced one.
        damage = ownDamage;
        World.Execute(new ApplyDamageToHeroCommand(model.Guid, damage * Multiplier, IsCovered: false));
        if (model.IsDead)
            Kill(hero);
        return true;
    }

    bool IsSaved(Entity hero)
    {
        lastResorts.React(hero, out var isPrevented);
        return isPrevented;
    }

    void PassOn(in HeroDamageRequest hit, Entity friend, BigDouble damage, BigDouble share)
    {
        ref var receiver = ref heroes.Get(friend);
        receiver.model.TransferedDamage += damage;
        // Sent without Multiplier, which the friend's own strike applies; otherwise it would count
        // twice.
        hits.Publish(new HeroDamageRequest(friend, hit.UnitDealerId, Entity.Invalid, damage * share, 0, receiver.position, DamageThroughCover: true));
    }

    void Kill(Entity hero)
    {
        // CanBeHurt looks for this marker, so later hits can't kill the hero again.
        dead.Add(hero);
        heroes.Get(hero).stateMachine.Die();
        died.NextFrame(new HeroDiedEvent(hero));
    }

    // At most the whole hit can be taken off: more would heal the hero.
    static BigDouble Rest(BigDouble takenOff) => BigDouble.Max(1 - takenOff, 0);
}
