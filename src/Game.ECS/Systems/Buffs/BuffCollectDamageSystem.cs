using Game.ECS.Components.Buffs;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Buffs;

/// <summary>Adds the hits on a hero to the buff that collects them.</summary>
public sealed class BuffCollectDamageSystem : SystemBase
{
    [Inject] readonly EventChannel<HeroDamagedEvent> damagedEvents;
    [Inject] readonly ComponentStore<BuffCollectDamageMarker> collectors;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var hit in damagedEvents.Current)
            if (collectors.TryGet(hit.HeroId, out var collector))
                collector.collectDamageBuff.CollectedDamage += hit.RawDamage;
    }
}
