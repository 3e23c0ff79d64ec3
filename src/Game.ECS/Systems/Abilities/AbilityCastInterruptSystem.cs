/*
 * Handles interrupt requests by removing the cast's effects, its cast marker and its executing
 * marker, so that AbilityCastSystem no longer finds the ability to execute; the cooldown is left
 * as it is.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Requests.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Ends casts without effect.</summary>
public sealed class AbilityCastInterruptSystem : SystemBase
{
    [Inject] readonly RequestChannel<AbilityCastInterruptRequest> interrupts;
    [Inject] readonly ComponentStore<AbilityCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityExecutingTimeMarker> executing;
    [Inject] readonly AbilityCastSystem castSystem;
    [Inject] readonly AbilityExecuteSystem executeSystem;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in interrupts.Consume())
            Interrupt(request.AbilityEntityId);
    }

    void Interrupt(Entity entity)
    {
        // An ability that has taken effect has already lost this marker, so a late or repeated
        // request changes nothing.
        if (!casts.Has(entity))
            return;
        castSystem.FinishCast(entity);
        executeSystem.ReleaseOwner(entity);
        executing.Remove(entity);
    }
}
