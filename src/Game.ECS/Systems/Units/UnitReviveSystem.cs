using Game.Domain.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Velmora.Numerics;

namespace Game.ECS.Systems.Units;

/// Brings enemies back into the fight, together with those who ride on them.
public sealed class UnitReviveSystem : SystemBase
{
    [Inject] readonly RequestChannel<UnitReviveRequest> reviveRequests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;

    Filter children;

    public override void OnAwake() => children = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Without<UnitConjuredMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in reviveRequests.Consume())
            if (units.Has(request.UnitEntityId))
                ReviveUnit(request.UnitEntityId, request.HealthPercent);
    }

    void ReviveUnit(Entity entity, BigDouble healthPercent)
    {
        ref var unit = ref units.Get(entity);
        if (deadUnits.Get(entity).isCounted)
            World.Execute(new TakeBackLocationKillCommand(unit.model.Guid));
        unit.model.CurrentHealth = unit.model.MaxHealth * healthPercent;
        deadUnits.Remove(entity);
        if (unit.model.IsFlying && World.IsLive(unit.currentSpotEntity))
            unit.stateMachine.FinishSpawn(); // it lies on the ground, and has to get back up to its spot
        else
            unit.stateMachine.StartCombat();

        foreach (var child in children)
            if (units.Get(child).parentEntity == entity)
                ReviveUnit(child, healthPercent);
    }
}
