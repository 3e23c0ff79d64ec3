using Engine.Physics;
using Game.Domain;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Weapons;
using Game.ECS.Scripts;
using Game.ECS.Systems.Projectiles;
using Velmora.Numerics;

namespace Game.ECS.Systems.Weapons;

/// A ray decides at once whom a shot hits. The damage travels with a projectile and is dealt when that arrives.
public sealed class WeaponShotSystem : SystemBase
{
    const float Reach = 999;
    const float FlightOfAMiss = 100;
    const float RecoilCooldown = 0.1f;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ProjectileSpawnSystem projectiles;
    [Inject] readonly RequestChannel<WeaponShotRequest> requests;
    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<DamageProviderComponent> damages;
    [Inject] readonly ComponentStore<ProjectileAreaDamageComponent> areas;
    [Inject] readonly ComponentStore<ProjectileSurfaceComponent> surfaces;
    [Inject] readonly ComponentStore<ProjectileFromStealthMarker> stealthShots;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroKillCameraShowRequestComponent> killCameraRequests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly AliveUnitsModel aliveUnits;
    [Inject] readonly LocationsModel locations;

    readonly RayHit[] hitsArray = new RayHit[256];
    readonly List<HitData> victims = new(16);
    bool enableKillCam;
    bool allShotsFromStealth;

    public override void OnAwake()
    {
        allShotsFromStealth = locations.Current is { IsStealthPuzzle: true };
        enableKillCam = locations.Current is { BeginsUnnoticed: true };
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
        {
            if (!weapons.Has(request.SourceEntity))
                continue;
            ref var weapon = ref weapons.Get(request.SourceEntity);
            var projectile = Shoot(request, weapon);
            if (allShotsFromStealth || hidden.Has(request.SourceEntity))
                stealthShots.Add(projectile);

            // Of several shots in a round only the first is charged, and only it kicks.
            weapon.charge = 0;
            if (weapon.recoilCooldown <= 0)
                (weapon.recoil, weapon.recoilCooldown) = (1, RecoilCooldown);
            shots.NextFrame(new WeaponShotEvent(request.SourceEntity, projectile));
        }
    }

    public override void Dispose() => Array.Clear(hitsArray);

    Entity Shoot(in WeaponShotRequest request, in WeaponComponent weapon)
    {
        var model = weapon.model;
        var hits = Cast(request, weapon);
        var target = hits.IsEmpty ? request.RaycastOrigin + request.RaycastDirection * FlightOfAMiss : hits[0].Point;
        var damage = model.GetScaledDamage(damages.Get(request.SourceEntity).damage, weapon.charge);

        if (model.HasDamageRadius && !model.HasPenetration)
        {
            var bomb = projectiles.Spawn(model.ProjectileKey, request.SourceEntity, request.RaycastOrigin, target);
            areas.Set(bomb, new()
            {
                damage = damage,
                areaCountDamageMultiplier = model.AreaCountDamagePercent,
                hitLayer = weapon.hitMask,
                radius = model.DamageRadius,
            });
            return bomb;
        }

        ListVictims(hits, damage, weapon);
        // The camera can't go through the wall that stands before a victim.
        var isShown = victims.Count > 0 && HitBox.TryGetEntity(hits[0].Collider, out _, out _)
            && CanUseKillCam(model.HasPenetration ? damage : victims[0].Damage, request.SourceEntity);
        var key = isShown ? CoreConstants.Projectiles.BulletKillCamera : model.ProjectileKey;
        var projectile = projectiles.Spawn(key, request.SourceEntity, request.RaycastOrigin, target);
        if (victims.Count > 0)
            projectiles.AddHits(projectile, victims[0].EntityId).AddRange(victims);
        if (!hits.IsEmpty)
            surfaces.Set(projectile, new() { surface = ImpactSurface.Of(hits[0].Collider.Object) });
        if (isShown)
            RequestKillCamera(victims[0].EntityId, projectile);
        return projectile;
    }

    // Nearest first. Only a piercing shot gets past the first.
    ReadOnlySpan<RayHit> Cast(in WeaponShotRequest request, in WeaponComponent weapon)
    {
        var room = hitsArray.AsSpan(0, weapon.model.HasPenetration ? hitsArray.Length : 1);
        return room[..physics.RaycastAll(request.RaycastOrigin, request.RaycastDirection, Reach, weapon.hitMask, room)];
    }

    void ListVictims(ReadOnlySpan<RayHit> hits, BigDouble damage, in WeaponComponent weapon)
    {
        victims.Clear();
        foreach (ref readonly var hit in hits)
        {
            if (HitBox.TryGetEntity(hit.Collider, out var victim, out var isCritical) && !IsListed(victim))
                victims.Add(new HitData(victim, damage * weapon.model.GetRangeDamageMultiplier(hit.Distance), isCritical));
        }
    }

    bool IsListed(Entity entity)
    {
        foreach (var victim in victims)
            if (victim.EntityId == entity)
                return true;
        return false;
    }

    // The last enemy's fall is worth a look, and so is a shot that finishes all who are left. In a puzzle each one is.
    bool CanUseKillCam(BigDouble damage, Entity shooter)
    {
        var (victim, isCritical) = (victims[0].EntityId, victims[0].IsCritical);
        if (!enableKillCam || !units.TryGet(victim, out var unit) || deadUnits.Has(victim))
            return false;
        var allInLine = isCritical && victims.Count > 1 && victims.Count >= aliveUnits.AliveUnitsCount;
        if (!allShotsFromStealth && !allInLine && aliveUnits.AliveUnitsCount > 1)
            return false;

        if (isCritical && !unit.model.IsBoss && hidden.Has(shooter))
            return true;
        return unit.model.WithDefence(damage * (isCritical ? unit.model.CriticalPointMultiplier : 1)) > unit.model.CurrentHealth;
    }

    // A victim keeps its first request, unless that bullet is gone.
    void RequestKillCamera(Entity victim, Entity projectile)
    {
        if (!World.IsLive(killCameraRequests.Get(victim).projectileEntity))
            killCameraRequests.Set(victim, new() { projectileEntity = projectile });
    }
}
