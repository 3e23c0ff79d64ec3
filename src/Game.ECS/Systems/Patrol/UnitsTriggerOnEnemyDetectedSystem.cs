/*
 * Takes the first living unit that has detected a hero, makes it the herald and sorts the unaware
 * units into triggered and held by the hero's zone. Both markers take a unit out of the unaware
 * filter, so the alarm isn't raised again until there are new unaware units.
 */
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>An enemy who has found a hero raises the alarm. The hero's zone answers at once; the others wait until the heroes come to them.</summary>
public sealed class UnitsTriggerOnEnemyDetectedSystem : SystemBase
{
    const float SignTime = 3;

    [Inject] readonly ComponentStore<UnitEnemyDetectedMarker> detections;
    [Inject] readonly ComponentStore<UnitRaisedAlarmComponent> heralds;
    [Inject] readonly ComponentStore<UnitCanBeTriggeredMarker> alarmable;
    [Inject] readonly ComponentStore<UnitTriggeredMarker> triggered;
    [Inject] readonly ComponentStore<UnitShouldBeTriggeredMarker> held;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;

    Filter witnesses;
    Filter unaware;

    public override void OnAwake()
    {
        witnesses = World.Filter.With<UnitEnemyDetectedMarker>().Without<UnitDeadMarker>().Build();
        unaware = World.Filter.With<UnitComponent>().With<UnitStates.Patrol>().With<UnitCanBeTriggeredMarker>()
            .Without<UnitTriggeredMarker>().Without<UnitShouldBeTriggeredMarker>().Without<UnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // The var pattern matches anything and only gives the hero a name. A hero who no longer
        // exists raises no alarm.
        if (witnesses.IsEmpty || unaware.IsEmpty || detections.Get(witnesses.First()).heroEntity is var hero && !World.IsLive(hero))
            return;
        heralds.Set(witnesses.First(), new() { duration = SignTime });
        ApplyOnUnitsTrigger(zones.Get(hero).zoneNumber);
    }

    void ApplyOnUnitsTrigger(int zone)
    {
        // With the hero in zone 2, units of zone 2 are triggered and those of zone 3 held, unless
        // they have triggerInAllZones set.
        foreach (var unit in unaware)
            if (alarmable.Get(unit).triggerInAllZones || zones.Get(unit).zoneNumber == zone)
                triggered.Add(unit);
            else
                held.Add(unit);
    }
}
