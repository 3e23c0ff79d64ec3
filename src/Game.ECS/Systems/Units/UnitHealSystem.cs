/*
 * Consumes the heal requests and splits them by the state of the unit: a living one gains health
 * at once, while for a dead one the same share goes on as a revive request, which UnitReviveSystem
 * carries out.
 */
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Velmora.Numerics;

namespace Game.ECS.Systems.Units;

/// <summary>Heals enemies. A heal that may revive becomes a revival for one who is dead.</summary>
public sealed class UnitHealSystem : SystemBase
{
    [Inject] readonly RequestChannel<UnitHealRequest> healRequests;
    [Inject] readonly RequestChannel<UnitReviveRequest> reviveRequests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in healRequests.Consume())
            Heal(request);
    }

    void Heal(in UnitHealRequest request)
    {
        if (!units.TryGet(request.UnitEntityId, out var unit))
            return;
        var model = unit.model;
        // The amount is a share of full health, and the sum stops there: 80 of 100 healed by 0.5
        // gives 100, not 130.
        if (!deadUnits.Has(request.UnitEntityId))
            model.CurrentHealth = BigDouble.Min(model.CurrentHealth + request.AmountPercent * model.MaxHealth, model.MaxHealth);
        else if (request.AllowRevive)
            reviveRequests.Publish(new UnitReviveRequest(request.UnitEntityId, request.AmountPercent));
    }
}
