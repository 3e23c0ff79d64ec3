/*
 * Carries out the consequences of an arrival, on call and not per frame. ProcessProjectileReached
 * takes the listed hits first, then the blast if the projectile has one, and last the impact
 * effect and camera shake. Both kinds of damage go through Hurt, which picks the request channel
 * by what the victim is. No health changes here: the requests are only published, for other
 * systems to act on.
 */
using Engine.Physics;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Camera;
using Game.ECS.Requests.Destructibles;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Turns what an arriving projectile carries into damage, buffs and an explosion.</summary>
public sealed class ProjectileProcessSystem : SystemBase
{
    // The part of a blast's radius within which it finds the weak spot.
    const float CriticalCore = 0.5f;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ProjectileImpactEffectSystem impacts;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileHitComponent> hits;
    [Inject] readonly ComponentStore<ProjectileAreaDamageComponent> areas;
    [Inject] readonly ComponentStore<ProjectileBuffOnHitComponent> buffsOnHit;
    [Inject] readonly ComponentStore<ProjectileIgnoreDefenceMarker> ignoringDefence;
    [Inject] readonly ComponentStore<ProjectileFromStealthMarker> fromStealth;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<CriticalPointComponent> criticalPoints;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly RequestChannel<HeroDamageRequest> heroDamages;
    [Inject] readonly RequestChannel<UnitDamageRequest> unitDamages;
    [Inject] readonly RequestChannel<DestructibleDamageRequest> destructibleDamages;
    [Inject] readonly RequestChannel<ApplyBuffRequest> buffs;
    [Inject] readonly RequestChannel<CameraShakeRequest> shakes;

    readonly Blast blast = new();

    /// <summary>
    /// Empty because the work starts only when ProcessProjectileReached is called.
    /// </summary>
    public override void OnUpdate(float deltaTime) { }

    public void ProcessProjectileReached(Entity entity)
    {
        ref readonly var projectile = ref projectiles.Get(entity);
        // A projectile whose shooter is gone does nothing at all: no damage, no buffs, no effect
        // and no shake.
        if (!World.IsLive(projectile.sourceId))
            return;
        if (hits.TryGet(entity, out var listed))
            HitTargets(entity, projectile, listed.hits);
        if (areas.TryGet(entity, out var area))
            Explode(entity, projectile, area);
        impacts.Show(entity);
        if (projectile.model.ImpactShakeAmpl > 0)
            shakes.Publish(new CameraShakeRequest(projectile.model.ImpactShakeAmpl, projectile.model.ImpactShakeDuration));
    }

    void HitTargets(Entity entity, in ProjectileComponent projectile, List<HitData> listed)
    {
        foreach (var hit in listed)
        {
            // Targets can die while the projectile is in flight, and hits without damage bring no
            // buff either.
            if (hit.Damage <= 0 || !World.IsLive(hit.EntityId))
                continue;
            Hurt(entity, projectile.sourceId, hit, projectile.targetPosition);
            // The buff belongs to the projectile, so it goes to all listed targets that were hurt,
            // but not to those that only the blast catches.
            if (buffsOnHit.TryGet(entity, out var buff))
                buffs.Publish(new ApplyBuffRequest(hit.EntityId, projectile.sourceId, buff.buffKey, buff.ownerGuid, buff.stacksCount));
        }
    }

    void Explode(Entity entity, in ProjectileComponent projectile, in ProjectileAreaDamageComponent area)
    {
        var victims = blast.Catch(physics, projectile.targetPosition, area.radius, area.hitLayer);
        // The crowd raises the damage for everyone in it, the first victim included: with damage
        // 100, a multiplier of 0.1 and 3 victims, each takes 100 * (1 + 3 * 0.1) = 130.
        var damage = area.damage * (1 + victims.Length * area.areaCountDamageMultiplier);
        foreach (var (victim, position) in victims)
        {
            // The distance runs from the centre of the blast to the weak spot and not to the
            // victim: with a radius of 4, the spot must be less than 2 units away.
            var isCritical = !area.ignoreCritical && criticalPoints.TryGet(victim, out var critical)
                && Vector3.Distance(critical.point.Position, projectile.targetPosition) < area.radius * CriticalCore;
            Hurt(entity, projectile.sourceId, new HitData(victim, damage, isCritical), position + PositionComponent.AboveFeet);
        }
    }

    /// <summary>
    /// The three checks are independent, so a target with several of these components gets a
    /// request for each. The projectile must still have its markers at this point, since defence
    /// and stealth are read from them now.
    /// </summary>
    void Hurt(Entity projectile, Entity shooter, in HitData hit, Vector3 place)
    {
        // A unit's attacker is named only if it is a hero; any other shooter is passed as
        // Entity.Invalid, though the damage stays the same.
        if (units.Has(hit.EntityId))
            unitDamages.Publish(new UnitDamageRequest(
                hit.EntityId, heroes.Has(shooter) ? shooter : Entity.Invalid, projectile, Entity.Invalid, hit.Damage, place,
                hit.IsCritical, IgnoreDefence: ignoringDefence.Has(projectile), GenerateEnergy: true,
                FromStealth: fromStealth.Has(projectile)));
        // The mirror of the case above: a hero's attacker is named only if it is a unit.
        if (heroes.Has(hit.EntityId))
            heroDamages.Publish(new HeroDamageRequest(
                hit.EntityId, units.Has(shooter) ? shooter : Entity.Invalid, projectile, hit.Damage, BarricadeDamage: 0, place));
        if (destructibles.Has(hit.EntityId))
            destructibleDamages.Publish(new DestructibleDamageRequest(hit.EntityId, shooter, hit.Damage));
    }
}
