using Engine.Physics;
using Game.ECS.Components.Common;
using Game.ECS.Components.Projectiles;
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

    readonly RayHit[] hitsArray = new RayHit[256];

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
        {
            if (!weapons.Has(request.SourceEntity))
                continue;
            ref var weapon = ref weapons.Get(request.SourceEntity);
            var projectile = Shoot(request, weapon);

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
        var projectile = projectiles.Spawn(model.ProjectileKey, request.SourceEntity, request.RaycastOrigin, target);
        var damage = model.GetScaledDamage(damages.Get(request.SourceEntity).damage, weapon.charge);

        if (model.HasDamageRadius && !model.HasPenetration)
            areas.Set(projectile, new()
            {
                damage = damage,
                areaCountDamageMultiplier = model.AreaCountDamagePercent,
                hitLayer = weapon.hitMask,
                radius = model.DamageRadius,
            });
        else if (!hits.IsEmpty)
        {
            ListVictims(projectile, hits, damage, weapon);
            surfaces.Set(projectile, new() { surface = ImpactSurface.Of(hits[0].Collider.Object) });
        }
        return projectile;
    }

    // Nearest first. Only a piercing shot gets past the first.
    ReadOnlySpan<RayHit> Cast(in WeaponShotRequest request, in WeaponComponent weapon)
    {
        var room = hitsArray.AsSpan(0, weapon.model.HasPenetration ? hitsArray.Length : 1);
        return room[..physics.RaycastAll(request.RaycastOrigin, request.RaycastDirection, Reach, weapon.hitMask, room)];
    }

    void ListVictims(Entity projectile, ReadOnlySpan<RayHit> hits, BigDouble damage, in WeaponComponent weapon)
    {
        List<HitData>? victims = null;
        foreach (ref readonly var hit in hits)
        {
            if (!HitBox.TryGetEntity(hit.Collider, out var victim, out var isCritical))
                continue;
            victims ??= projectiles.AddHits(projectile, victim);
            if (!IsListed(victims, victim))
                victims.Add(new HitData(victim, damage * weapon.model.GetRangeDamageMultiplier(hit.Distance), isCritical));
        }
    }

    static bool IsListed(List<HitData> victims, Entity entity)
    {
        foreach (var victim in victims)
            if (victim.EntityId == entity)
                return true;
        return false;
    }
}
