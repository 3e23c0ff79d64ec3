/*
 * Turns the damage numbers of an ability into damage requests or projectiles. Execute calls
 * DamageHeroes and DamageUnits, which work out one base damage from the owner's damage and then
 * either publish a request per target or call Shot. Shot picks between an area, the aimed target
 * and selected targets, and each way spawns its projectile through SpawnAbilityProjectile before
 * giving it damage. ExecuteModifyProjectile serves those projectiles and is also open to callers
 * outside, for projectiles that already carry damage.
 */
using System.Runtime.InteropServices;
using Game.Domain.Projectiles;
using Game.Domain.Tutorials;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Projectiles;
using Game.ECS.Systems.Weapons;
using Velmora.Numerics;

namespace Game.ECS.Systems.Abilities;

// The damage of abilities: done at once, or carried by projectiles.
public sealed partial class AbilityExecuteSystem
{
    /// <summary>
    /// Raises only the start of a remote projectile, never its target: a start at height 1.5
    /// becomes 21.5.
    /// </summary>
    static readonly Vector3 RemoteProjectileOffset = new(0, 20, 0);

    [Inject] readonly RequestChannel<HeroDamageRequest> heroDamages;
    [Inject] readonly RequestChannel<UnitDamageRequest> unitDamages;
    [Inject] readonly EventChannel<WeaponShotEvent> shotEvents;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<AbilityOwnerEffectComponent> ownerEffects;
    [Inject] readonly ComponentStore<AbilityProjectileSpawnComponent> spawnPoints;
    [Inject] readonly ComponentStore<AbilityProjectileMarker> abilityProjectiles;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileHitComponent> hits;
    [Inject] readonly ComponentStore<ProjectileAreaDamageComponent> areas;
    [Inject] readonly ComponentStore<ProjectileTargetFollowComponent> follows;
    [Inject] readonly ComponentStore<ProjectileBounceComponent> bounces;
    [Inject] readonly ComponentStore<ProjectileBuffOnHitComponent> buffsOnHit;
    [Inject] readonly ComponentStore<ProjectileIgnoreDefenceMarker> ignoringDefence;
    [Inject] readonly ProjectilesModel projectilesModel;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly ProjectileSpawnSystem projectileSpawnSystem;
    [Inject] readonly WeaponMuzzleEffectSystem muzzleSystem;

    // In the battle that teaches skills, no armour may spoil the lesson.
    bool ignoreDefenceInAbilityProjectiles;

    /// <summary>Gives a projectile the bounces, the buff, the speed and the extra damage of an ability.</summary>
    public void ExecuteModifyProjectile(in AbilityComponent ability, Entity projectile)
    {
        var model = ability.model;
        // Bouncing on death is reason enough for the component, even with a bounce count of zero.
        if (model.ProjectilesBouncesCount > 0 || model.ProjectileBounceOnDeath)
            bounces.Set(projectile, new()
            {
                remainingBounces = model.ProjectilesBouncesCount,
                damageMultiplier = model.ProjectileBouncesDamagePercent,
                onlyOnDeath = model.ProjectileBounceOnDeath,
            });
        if (model.ProjectileBuff != null)
            buffsOnHit.Set(projectile, new() { buffKey = model.ProjectileBuff, ownerGuid = ability.heroOwnerGuid, stacksCount = model.BuffStacks });
        if (model.ExtraProjectileSpeedPercent > 0)
            projectiles.Get(projectile).additionalSpeedMultiplier = model.ExtraProjectileSpeedPercent;
        // Only the damage part below depends on this number, so it has to stay last; bounces, buff
        // and speed apply without it.
        if (model.ExtraProjectileDamagePercent <= 0)
            return;
        var factor = 1 + model.ExtraProjectileDamagePercent;
        // The span refers to the list's own storage, so the assignment changes the stored hits.
        // Nothing may be added to or removed from the list during the loop. With 0.25 extra the
        // factor is 1.25, and a hit of 40 becomes 50.
        foreach (ref var hit in CollectionsMarshal.AsSpan(hits.Get(projectile).hits))
            hit = hit with { Damage = hit.Damage * factor };
        areas.Get(projectile).damage *= factor;
    }

    void DamageHeroes(in AbilityComponent ability, in AbilityCastMarker cast)
    {
        var model = ability.model;
        if (model.HeroDamage <= 0 && model.HeroPercentDamage <= 0)
            return;
        // The base is worked out once for all targets; what depends on a single target is added
        // further down.
        var damage = model.CalculateHeroFinalDamage(model.OwnerDamage);
        if (model.UseDirectDamage)
            DirectHeroDamage(ability, damage);
        else
            Shot(ability, cast, damage, targets.LivingHeroes, model.Def.heroDamageTarget);
        // Played once for each use, however many targets or shots there were, and also when no
        // target was found.
        PlayOnDamageAnimation(ability.ownerEntity);
    }

    void DamageUnits(in AbilityComponent ability, in AbilityCastMarker cast)
    {
        var model = ability.model;
        if (model.UnitDamage <= 0 && model.UnitPercentDamage <= 0)
            return;
        var damage = model.CalculateUnitFinalDamage(model.OwnerDamage);
        if (model.UseDirectDamage)
            DirectUnitDamage(ability, damage);
        else
            Shot(ability, cast, damage, targets.LivingUnits, model.Def.damageTarget);
        PlayOnDamageAnimation(ability.ownerEntity);
    }

    void DirectHeroDamage(in AbilityComponent ability, BigDouble damage)
    {
        var model = ability.model;
        // A hero who hurts heroes is not named as the dealer; the request then carries
        // Entity.Invalid.
        var dealer = ability.isHeroOwner ? Entity.Invalid : ability.ownerEntity;
        foreach (var target in SelectHeroes(ability, model.Def.heroDamageTarget))
        {
            // The percentage is a fraction of the target's maximum health, not of what is left,
            // and comes on top of the base: 50 damage and 0.1 of 1000 give 150.
            var total = model.HeroPercentDamage > 0 ? damage + GetHero(target).MaxHealth * model.HeroPercentDamage : damage;
            heroDamages.Publish(new(target, dealer, Entity.Invalid, total, model.BarricadeDamage, GetPosition(target), model.BarricadeDamage <= 0));
            ShowRay(ability, target);
        }
    }

    void DirectUnitDamage(in AbilityComponent ability, BigDouble damage)
    {
        var model = ability.model;
        // The mirror of the rule for heroes: a unit that hurts units is not named as the dealer.
        var dealer = ability.isUnitOwner ? Entity.Invalid : ability.ownerEntity;
        foreach (var target in targets.SelectTargets(ability, model.Def.damageTarget, targets.LivingUnits))
        {
            var total = model.UnitPercentDamage > 0 ? damage + units.Get(target).model.MaxHealth * model.UnitPercentDamage : damage;
            unitDamages.Publish(new(target, dealer, Entity.Invalid, Entity.Invalid, total, GetPosition(target)));
        }
    }

    /// <summary>
    /// An ability with a damage radius shoots at the aimed position, even if it is also an aimed
    /// cast. Otherwise an activatable aimed cast uses the target stored at the cast, and the rest
    /// select targets anew for each shot. Three shots with two targets selected each time make six
    /// projectiles, while an area makes three.
    /// </summary>
    void Shot(in AbilityComponent ability, in AbilityCastMarker cast, BigDouble damage, Filter candidates, string? selectorKey)
    {
        var model = ability.model;
        // An owner without a weapon can't shoot, since the hit layer and the fallback spawn point
        // are read from the weapon.
        if (!weapons.Has(ability.ownerEntity))
            return;
        for (var i = 0; i < model.ShotsCount; i++)
        {
            var blast = Entity.Invalid;
            if (model.DamageRadius > 0)
                blast = ShotAtArea(ability, cast, damage, i);
            else if (model.IsActivatable && model.Cast.aimCast)
                ShotAtTarget(ability, cast.targetEntity, damage, i);
            else
                foreach (var target in targets.SelectTargets(ability, selectorKey, candidates))
                    ShotAtTarget(ability, target, damage, i);
            // Comes once per shot, even if the aimed target is gone and nothing was spawned. The
            // event names a projectile only for area shots and carries Entity.Invalid otherwise.
            if (model.Cast.aimCast)
                ShowAimedShot(ability, blast);
        }
    }

    Entity ShotAtArea(in AbilityComponent ability, in AbilityCastMarker cast, BigDouble damage, int index)
    {
        var projectile = SpawnAbilityProjectile(ability, cast.aimPosition, index);
        // Set after the spawn, so the extra projectile damage of the ability is not multiplied
        // into it.
        areas.Set(projectile, new()
        {
            damage = damage,
            hitLayer = weapons.Get(ability.ownerEntity).detectMask,
            radius = ability.model.DamageRadius,
            ignoreCritical = true,
        });
        return projectile;
    }

    void ShotAtTarget(in AbilityComponent ability, Entity target, BigDouble damage, int index)
    {
        // The aimed target was stored at the cast and may have died since; that shot is then
        // dropped and no other target is sought.
        if (!World.IsLive(target))
            return;
        // Only units can bring extra damage, by their model: 0.5 turns 100 into 150. This changes
        // the local value alone, so other shots and targets start from the same base.
        if (units.Has(target))
            damage *= 1 + ability.model.GetExtraDamagePercent(units.Get(target).model);
        var projectile = SpawnAbilityProjectile(ability, GetPosition(target), index);
        projectileSpawnSystem.AddHits(projectile, target).Add(new(target, damage, false));
        follows.Set(projectile, new() { targetEntity = target });
    }

    // It gets its damage afterwards: an ability's extra damage is for the shots of weapons only.
    Entity SpawnAbilityProjectile(in AbilityComponent ability, Vector3 target, int index)
    {
        var (model, owner) = (ability.model, ability.ownerEntity);
        // The owner's own ability spawn point goes before the one of its weapon.
        var start = (spawnPoints.Get(owner).spawnPoint ?? weapons.Get(owner).projectileSpawnPoint).Position;
        if (model.Cast.remoteProjectile)
            start += RemoteProjectileOffset;
        // The target is lifted by AboveFeet from the entity's position or the aimed point. Index
        // and shot count tell the spawner which shot of the series this is.
        var projectile = projectileSpawnSystem.Spawn(model.Cast.projectile!, owner, start, target + PositionComponent.AboveFeet, index, model.ShotsCount);
        abilityProjectiles.Set(projectile, new() { model = model });
        ignoringDefence.Toggle(projectile, ignoreDefenceInAbilityProjectiles);
        ExecuteModifyProjectile(ability, projectile);
        return projectile;
    }

    void ShowAimedShot(in AbilityComponent ability, Entity projectile)
    {
        // A projectile without a special muzzle shows none here, but the shot event is raised all
        // the same.
        if (projectilesModel.Get(ability.model.Cast.projectile!).SpecialMuzzle is { } muzzle)
            muzzleSystem.PlaySpecialMuzzle(ability.ownerEntity, muzzle);
        shotEvents.NextFrame(new(ability.ownerEntity, projectile));
    }

    void PlayOnDamageAnimation(Entity owner)
    {
        ref var effect = ref ownerEffects.Get(owner);
        effect.onDamageAnimation?.Play();
        effect.onDamageParticle?.Emit(effect.onDamageParticlesCount);
    }

    Vector3 GetPosition(Entity entity) => positions.Get(entity).position;
}
