/*
 * Takes the revive requests, such as those UnitHealSystem publishes for the dead, and undoes a
 * death step by step. Process decides whether the location still allows it and raises the level
 * where needed; ReviveUnit then restores the unit and calls itself for its children. The dead
 * marker decides how much has to be undone, so it is removed last.
 */
using Game.Domain.Locations;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Units;
using Velmora.Numerics;

namespace Game.ECS.Systems.Units;

/// <summary>Brings enemies back into the fight, together with those who ride on them.</summary>
public sealed class UnitReviveSystem : SystemBase
{
    [Inject] readonly RequestChannel<UnitReviveRequest> reviveRequests;
    [Inject] readonly EventChannel<UnitRevivedEvent> revivedEvents;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;
    [Inject] readonly LocationsModel locations;

    Filter children;
    SingletonFilter<LocationStealthMissionComponent> stealthMission;

    public override void OnAwake()
    {
        // Conjured children are left out, so they don't return with their parent.
        children = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Without<UnitConjuredMarker>().Build();
        stealthMission = World.FilterSingleton<LocationStealthMissionComponent>();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in reviveRequests.Consume())
            if (units.Has(request.UnitEntityId))
                Process(request);
    }

    void Process(in UnitReviveRequest request)
    {
        var (location, model) = (locations.Current!, units.Get(request.UnitEntityId).model);
        // The request has been consumed by now, so in a finished special order it is dropped and
        // not tried again.
        if (location is { IsSpecialOrder: true, IsOver: true })
            return;
        // Must come before the boss is healed: the new health is that of the new level.
        if (model.RisesAgain && deadUnits.Has(request.UnitEntityId))
            World.Execute(new IncrementLocationLevelCommand(location.Key));
        ReviveUnit(request.UnitEntityId, request.HealthPercent);
        // The event names the requested unit; children revived along with it get none of their
        // own.
        revivedEvents.NextFrame(new UnitRevivedEvent(model.Guid));
    }

    void ReviveUnit(Entity entity, BigDouble healthPercent)
    {
        ref var unit = ref units.Get(entity);
        if (deadUnits.Has(entity))
            TakeBackDeath(entity, unit.model.Guid);
        // Health is set, not added: a living unit at 80 of 100 that is revived with 0.5 ends at
        // 50.
        unit.model.CurrentHealth = unit.model.MaxHealth * healthPercent;
        if (unit.model.IsFlying && World.IsLive(unit.currentSpotEntity))
            unit.stateMachine.FinishSpawn(); // it lies on the ground, and has to get back up to its spot
        else
            unit.stateMachine.StartCombat();

        // Children get the same share of their own full health, whether they had died or not, and
        // so do their children in turn.
        foreach (var child in children)
            if (units.Get(child).parentEntity == entity)
                ReviveUnit(child, healthPercent);
    }

    void TakeBackDeath(Entity entity, string guid)
    {
        // A death that was never counted must not lower the number of kills.
        if (deadUnits.Get(entity).isCounted)
            World.Execute(new TakeBackLocationKillCommand(guid));
        if (stealthMission.IsValid && zones.TryGet(entity, out var zone))
            stealthMission.Instance.Count(zone.zoneNumber, 1);
        deadUnits.Remove(entity);
    }
}
