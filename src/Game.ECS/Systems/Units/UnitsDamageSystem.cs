/*
 * Each update consumes the damage requests and drops those whose target is not a unit or is
 * already dead. Hit works out the damage, takes it from the model's health, credits the hero who
 * dealt it and sends a damage event for the next frame. If no health is left, Fell sets off a
 * kamikaze's blast, kills the unit with its riders and sends the death event. Blast victims come
 * back as requests on the same channels, so one explosion can set off another.
 */
using Engine.Physics;
using Game.Domain;
using Game.Domain.Heroes;
using Game.Domain.Weapons;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Projectiles;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.ECS.Systems.Units;

/// <summary>Turns hits on enemies into lost health, and kills those who have none left.</summary>
public sealed class UnitsDamageSystem : SystemBase
{
    const float BlastRadius = 3.1f;
    const float ReviveDelay = 1;

    [Inject] readonly RequestChannel<UnitDamageRequest> unitDamageRequests;
    [Inject] readonly RequestChannel<HeroDamageRequest> heroDamageRequests;
    [Inject] readonly EventChannel<UnitDamagedEvent> damagedEvents;
    [Inject] readonly EventChannel<UnitDiedEvent> diedEvents;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroKillCameraTargetComponent> killCameraTargets;
    [Inject] readonly ComponentStore<AbilityProjectileMarker> abilityProjectiles;
    [Inject] readonly ComponentStore<ExplosiveComponent> explosives;
    [Inject] readonly GamePropertiesModel gamePropertiesModel;
    [Inject] readonly PhysicsWorld physics;

    readonly Blast blast = new();

    Filter children;

    public override void OnAwake() => children = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // The dead marker is checked as each request has its turn. When two requests in one batch
        // would each kill a unit, the second finds the marker set by Kill and raises no second
        // death event.
        foreach (ref readonly var request in unitDamageRequests.Consume())
            if (units.Has(request.UnitId) && !deadUnits.Has(request.UnitId))
                Hit(request);
    }

    void Hit(UnitDamageRequest request)
    {
        ref var target = ref units.Get(request.UnitId);
        var unit = target.model;
        var dealer = heroes.TryGet(request.HeroDealerId, out var hero) ? hero.model : null;
        // For an explosive, the request's damage is a percentage of the unit's current health, and
        // criticals, vulnerability and defence are left out: with 400 health and a damage of 30 it
        // is 400 / 100 * 30 = 120. The unit's decrease and the global multiplier on the next line
        // still apply.
        var damage = explosives.Has(request.DestructibleId) ? unit.CurrentHealth / 100 * request.Damage : AfterDefence(request, target, dealer);
        damage = unit.WithDecrease(damage) * gamePropertiesModel.Get(GameProperties.Float.DamageToUnitsMultiplier);

        // No more than the remaining health is taken, so health does not fall below zero. The
        // event carries both this amount and the uncapped damage.
        var applied = BigDouble.Min(damage, unit.CurrentHealth);
        // While the kill camera follows a bullet to this unit, that bullet takes all its health
        // whatever the damage was. Other hits take nothing, though they still raise a damage
        // event, with 0 applied.
        if (killCameraTargets.TryGet(request.UnitId, out var followed))
            applied = followed.projectileEntity == request.ProjectileSourceId ? unit.CurrentHealth : 0;
        unit.CurrentHealth -= applied;
        var isLethal = unit.CurrentHealth <= 0;
        if (dealer != null)
            Credit(dealer, applied, request.Damage);
        var isSpecial = abilityProjectiles.TryGet(request.ProjectileSourceId, out var ability);
        if (isSpecial && isLethal)
            ability.model.ActiveKillCount++;

        damagedEvents.NextFrame(new UnitDamagedEvent(
            request.UnitId, request.HeroDealerId, request.ProjectileSourceId, request.DestructibleId, applied, damage, request.Damage,
            request.ImpactPosition, request.IsCritical, request.GenerateEnergy, isSpecial, isLethal));
        if (isLethal)
            Fell(request);
    }

    void Fell(in UnitDamageRequest request)
    {
        ref var unit = ref units.Get(request.UnitId);
        // The blast is published before the unit is marked dead. If it catches the dying unit
        // itself, that request is dropped later, because Kill has set the marker by the time it is
        // handled.
        if (unit.model.IsKamikaze)
            ExplodeOnDeath(unit);
        Kill(request.UnitId, request.IsCritical);
        diedEvents.NextFrame(new UnitDiedEvent(request.UnitId, request.HeroDealerId, request.ProjectileSourceId, request.IsCritical));
    }

    /// <summary>
    /// The steps multiply in order: critical, stealth, vulnerability, then defence. A critical of
    /// 100 with a multiplier of 2 and an extra 0.5 gives 100 * 2 * 1.5 = 300; from stealth with an
    /// extra 0.2 it becomes 360, but not against a boss. Without a dealer the extras count as 0.
    /// </summary>
    static BigDouble AfterDefence(in UnitDamageRequest request, in UnitComponent target, HeroModel? dealer)
    {
        var (unit, damage) = (target.model, request.Damage);
        if (request.IsCritical)
            damage *= unit.CriticalPointMultiplier * (1 + (dealer?.ExtraCriticalDamagePercent ?? 0));
        if (request is { IsCritical: true, FromStealth: true } && !unit.IsBoss)
            damage *= 1 + (dealer?.ExtraCriticalDamageFromStealthPercent ?? 0);
        damage = unit.WithVulnerability(damage, dealer);
        return request.IgnoreDefence || target.defenceDisabled ? damage : unit.WithDefence(damage);
    }

    // A bullet may arrive after its hero has fallen: healing by damage must not revive them.
    void Credit(HeroModel dealer, BigDouble applied, BigDouble rawDamage)
    {
        // The total grows by the health taken, while life steal heals by the request's own damage,
        // before defence and the cap.
        dealer.TotalDamage += applied;
        if (dealer.LifeSteal > 0 && !dealer.IsDead)
            World.Execute(new ApplyHealToHeroCommand(dealer.Guid, rawDamage * dealer.LifeSteal));
    }

    // The explosion hits other enemies too, and heroes even behind their barricades.
    void ExplodeOnDeath(in UnitComponent unit)
    {
        // Requests to other units name no dealer, so these kills are credited to no hero.
        var damage = unit.model.Damage;
        foreach (var (victim, point) in blast.Catch(physics, unit.position, BlastRadius, GameLayers.HeroHitBox.Mask | GameLayers.EnemyHitBox))
            if (units.Has(victim))
                unitDamageRequests.Publish(new UnitDamageRequest(victim, Entity.Invalid, Entity.Invalid, Entity.Invalid, damage, point));
            else if (heroes.Has(victim))
                heroDamageRequests.Publish(new HeroDamageRequest(victim, unit.selfEntity, Entity.Invalid, damage, 0, point, DamageThroughCover: true));
    }

    // All riders of a unit die with it, without events of their own.
    void Kill(Entity entity, bool isCritical)
    {
        ref var unit = ref units.Get(entity);
        if (!deadUnits.Has(entity))
        {
            // A rider may die with health left, so it is set to 0 here. The marker check keeps a
            // dead unit from dying twice, but the search for its riders goes on either way.
            unit.model.CurrentHealth = 0;
            deadUnits.Set(entity, new UnitDeadMarker { reviveDelay = ReviveDelay });
            unit.stateMachine.Die(isCritical);
        }
        if (!unit.model.HasChildren)
            return;
        foreach (var child in children)
            if (units.Get(child).parentEntity == entity)
                Kill(child, isCritical: false);
    }
}
