/*
 * Turns each WeaponShotRequest, such as those WeaponSystem publishes, into one projectile and one
 * WeaponShotEvent. Shoot casts the ray, scales the damage by the charge and then either spawns a
 * bomb with area damage or lists the victims and hands them to the projectile. WeaponRecoilSystem
 * and WeaponShakingSystem read the event. The hit buffer and the victim list are shared by all
 * shots and overwritten by the next one, so shots must be worked through one at a time.
 */
using Engine.Physics;
using Game.Domain;
using Game.Domain.Locations;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Weapons;
using Game.ECS.Scripts;
using Game.ECS.Systems.Projectiles;
using Velmora.Numerics;

namespace Game.ECS.Systems.Weapons;

/// <summary>A ray decides at once whom a shot hits. The damage travels with a projectile and is dealt when that arrives.</summary>
public sealed class WeaponShotSystem : SystemBase
{
    const float Reach = 999;
    /// <summary>
    /// How far a projectile flies when the ray meets nothing. It is much shorter than Reach, which
    /// only limits the search.
    /// </summary>
    const float FlightOfAMiss = 100;
    /// <summary>
    /// Keeps the other shots of a round from setting the recoil again. WeaponRecoilSystem counts it
    /// down.
    /// </summary>
    const float RecoilCooldown = 0.1f;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ProjectileSpawnSystem projectiles;
    [Inject] readonly KillCameraShots killCamera;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly RequestChannel<WeaponShotRequest> requests;
    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<DamageProviderComponent> damages;
    [Inject] readonly ComponentStore<ProjectileAreaDamageComponent> areas;
    [Inject] readonly ComponentStore<ProjectileSurfaceComponent> surfaces;
    [Inject] readonly ComponentStore<ProjectileFromStealthMarker> stealthShots;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;

    /// <summary>
    /// Cast returns a view into this array, so its hits hold only until the next Cast. A piercing
    /// shot can use all 256 places.
    /// </summary>
    readonly RayHit[] hitsArray = new RayHit[256];
    readonly List<HitData> victims = new(16);

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
        {
            // The source may have lost its weapon since it sent the request.
            if (!weapons.Has(request.SourceEntity))
                continue;
            ref var weapon = ref weapons.Get(request.SourceEntity);
            // Has to run before the charge is reset below, as the damage depends on it.
            var projectile = Shoot(request, weapon);
            if (hidden.Has(request.SourceEntity) || locations.Current is { IsStealthPuzzle: true })
                stealthShots.Add(projectile);

            // Of several shots in a round only the first is charged, and only it kicks.
            weapon.charge = 0;
            if (weapon.recoilCooldown <= 0)
                (weapon.recoil, weapon.recoilCooldown) = (1, RecoilCooldown);
            shots.NextFrame(new WeaponShotEvent(request.SourceEntity, projectile));
        }
    }

    /// <summary>
    /// Lets go of the colliders that the last hits still refer to.
    /// </summary>
    public override void Dispose() => Array.Clear(hitsArray);

    Entity Shoot(in WeaponShotRequest request, in WeaponComponent weapon)
    {
        var model = weapon.model;
        var hits = Cast(request, weapon);
        var target = hits.IsEmpty ? request.RaycastOrigin + request.RaycastDirection * FlightOfAMiss : hits[0].Point;
        var damage = model.GetScaledDamage(damages.Get(request.SourceEntity).damage, weapon.charge);

        // A bomb gets no list of victims, only the damage, layers and radius to find them with. A
        // weapon that has both radius and penetration goes the other way, without area damage.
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

        // Must come before the kill camera is asked, which judges by this list. For a piercing
        // shot it is asked with the full damage, otherwise with that of the first victim, already
        // scaled by range.
        ListVictims(hits, damage, weapon);
        // The camera can't go through the wall that stands before a victim.
        var isFollowed = victims.Count > 0 && HitBox.TryGetEntity(hits[0].Collider, out _, out _)
            && killCamera.CanUseKillCam(victims, model.HasPenetration ? damage : victims[0].Damage, request.SourceEntity);
        var key = isFollowed ? CoreConstants.Projectiles.BulletKillCamera : model.ProjectileKey;
        var projectile = projectiles.Spawn(key, request.SourceEntity, request.RaycastOrigin, target);
        if (victims.Count > 0)
            projectiles.AddHits(projectile, victims[0].EntityId).AddRange(victims);
        if (!hits.IsEmpty)
            surfaces.Set(projectile, new() { surface = ImpactSurface.Of(hits[0].Collider.Object) });
        // Only possible now, because the request names the spawned projectile.
        if (isFollowed)
            killCamera.Request(victims[0].EntityId, projectile);
        return projectile;
    }

    // Nearest first. Only a piercing shot gets past the first.
    ReadOnlySpan<RayHit> Cast(in WeaponShotRequest request, in WeaponComponent weapon)
    {
        // With a single place there is at most one hit, and a wall in front leaves the victim
        // behind it unlisted.
        var room = hitsArray.AsSpan(0, weapon.model.HasPenetration ? hitsArray.Length : 1);
        return room[..physics.RaycastAll(request.RaycastOrigin, request.RaycastDirection, Reach, weapon.hitMask, room)];
    }

    void ListVictims(ReadOnlySpan<RayHit> hits, BigDouble damage, in WeaponComponent weapon)
    {
        victims.Clear();
        foreach (ref readonly var hit in hits)
        {
            // A piercing ray may cross several hit boxes of one body. Only the nearest counts,
            // with its distance and its critical flag: 50 damage at a range multiplier of 0.8
            // makes one hit of 40. Walls have no hit box and are passed over.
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
}
