/*
 * Goes through the current damage events and keeps those in which a live projectile that is no
 * ability projectile struck a live unit, and whose dealer has a hero model. Each such hit raises
 * the counters in that model, may send a command that grants energy, and is announced to the next
 * frame as a hit event. The system itself holds no running state.
 */
using Game.Domain.Heroes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Velmora.Numerics;

namespace Game.ECS.Systems.Heroes;

/// <summary>Counts the shots of heroes that hit, and charges their abilities with them.</summary>
public sealed class HeroShotHitOnUnitDamageSystem : SystemBase
{
    static readonly BigDouble EnergyForKill = 0.14;

    [Inject] readonly EventChannel<UnitDamagedEvent> hits;
    [Inject] readonly EventChannel<HeroShotHitEvent> shotHits;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroEnergyGainMarker> energyGains;
    [Inject] readonly ComponentStore<AbilityProjectileMarker> abilityProjectiles;
    [Inject] readonly ComponentStore<ProjectileBouncedMarker> bounced;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var hit in hits.Current)
            if (IsShot(hit) && heroes.Get(hit.HeroDealerId).model is { } shooter)
                Count(hit, shooter);
    }

    bool IsShot(in UnitDamagedEvent hit) =>
        World.IsLive(hit.UnitId) && World.IsLive(hit.ProjectileSourceId) && !abilityProjectiles.Has(hit.ProjectileSourceId);

    void Count(in UnitDamagedEvent hit, HeroModel shooter)
    {
        shooter.ShotHitCount++;
        if (hit.IsCritical)
            shooter.ShotHitCriticalCount++;
        AddEnergy(hit, shooter);
        shotHits.NextFrame(new HeroShotHitEvent(hit.IsCritical, selected.Has(hit.HeroDealerId), hit.HeroDealerId, hit.UnitId, hit.Amount));
    }

    void AddEnergy(in UnitDamagedEvent hit, HeroModel shooter)
    {
        var multiplier = energyGains.Get(hit.HeroDealerId).energyMultiplier;
        // A bounced shot still counts as a hit and is announced, but gives no energy. Neither does
        // a hit while the ability is charged.
        if (multiplier <= 0 || !hit.GenerateEnergy || bounced.Has(hit.ProjectileSourceId) || shooter.IsAbilityCharged)
            return;

        // With a weapon gain of 0.1 and a multiplier of 2, a lethal hit gives (0.1 + 0.14) * 2 =
        // 0.48 and another hit 0.2.
        var gain = shooter.Weapon.EnergyGain + (hit.IsLethal ? EnergyForKill : 0);
        World.Execute(new GainEnergyHeroCommand(shooter.Guid, gain * multiplier));
    }
}
