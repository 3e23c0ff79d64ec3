/*
 * Reads the damage events of units and publishes a heal request for each hit by a hero with
 * HealingDamagePercent. The patient is whoever bears HeroHealthLowestMarker, and may be the
 * dealer; HeroHealSystem does the healing.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>A share of the damage that some heroes deal heals the weakest hero of the squad.</summary>
public sealed class HeroHealingDamageSystem : SystemBase
{
    [Inject] readonly EventChannel<UnitDamagedEvent> hits;
    [Inject] readonly RequestChannel<HeroHealRequest> heals;
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    SingletonFilter weakest;

    public override void OnAwake() => weakest = World.FilterSingleton<HeroHealthLowestMarker>();

    public override void OnUpdate(float deltaTime)
    {
        // Without a marked hero there is nobody to heal.
        if (!weakest.TryGetEntity(out var patient))
            return;
        // A hit of 50 with a HealingDamagePercent of 0.1 asks for 5.
        foreach (ref readonly var hit in hits.Current)
            if (heroes.Get(hit.HeroDealerId).model is { } dealer && dealer.HealingDamagePercent > 0)
                heals.Publish(new HeroHealRequest(patient, hit.HeroDealerId, hit.Amount * dealer.HealingDamagePercent));
    }
}
