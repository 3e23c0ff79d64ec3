/*
 * Turns each unit death in the current events into an interrupt request for the ability entity
 * held in that unit's AbilityCastUnitComponent. A dead unit without that component is passed over,
 * and the cast itself is not touched here.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>A cast fails when the unit that it depends on is brought down.</summary>
public sealed class AbilityInterruptOnUnitDeathSystem : SystemBase
{
    [Inject] readonly EventChannel<UnitDiedEvent> deaths;
    [Inject] readonly ComponentStore<AbilityCastUnitComponent> castUnits;
    [Inject] readonly RequestChannel<AbilityCastInterruptRequest> interrupts;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var death in deaths.Current)
            if (castUnits.TryGet(death.UnitId, out var castUnit))
                interrupts.Publish(new(castUnit.abilityEntity));
    }
}
