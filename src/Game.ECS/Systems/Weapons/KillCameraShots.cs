using Game.Domain.Locations;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Velmora.Numerics;

namespace Game.ECS.Systems.Weapons;

/// <summary>Knows which shots the camera goes with. In a mission that begins unnoticed the last enemy's fall is worth a look, and so is a shot that finishes
/// all who are left. In a puzzle every kill is.</summary>
public sealed class KillCameraShots
{
    [Inject] readonly World world;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly AliveUnitsModel aliveUnits;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroKillCameraShowRequestComponent> requests;

    /// <summary>The victims are in the order in which the shot gets to them, and the damage is for the first.</summary>
    public bool CanUseKillCam(List<HitData> victims, BigDouble damage, Entity shooter)
    {
        if (locations.Current is not { BeginsUnnoticed: true } location || victims.Count == 0)
            return false;
        var (victim, _, isCritical) = victims[0];
        if (!units.TryGet(victim, out var unit) || deadUnits.Has(victim))
            return false;
        var allInLine = isCritical && victims.Count > 1 && victims.Count >= aliveUnits.AliveUnitsCount;
        if (!location.IsStealthPuzzle && !allInLine && aliveUnits.AliveUnitsCount > 1)
            return false;
        return isCritical && !unit.model.IsBoss && hidden.Has(shooter)
            || unit.model.WithDefence(damage * (isCritical ? unit.model.CriticalPointMultiplier : 1)) > unit.model.CurrentHealth;
    }

    /// <summary>A victim keeps its first request, unless that bullet is gone.</summary>
    public void Request(Entity victim, Entity projectile)
    {
        if (!world.IsLive(requests.Get(victim).projectileEntity))
            requests.Set(victim, new() { projectileEntity = projectile });
    }
}
