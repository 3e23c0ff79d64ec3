/*
 * Reads the current hero damage events and answers each eligible one with a damage request against
 * the dealer and, if the model has DeflectHeal, a heal request for the hero.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Heroes;

/// <summary>Throws a share of a hit back at whoever dealt it.</summary>
public sealed class HeroDamageDeflectSystem : SystemBase
{
    [Inject] readonly EventChannel<HeroDamagedEvent> hits;
    [Inject] readonly RequestChannel<UnitDamageRequest> unitDamage;
    [Inject] readonly RequestChannel<HeroHealRequest> heals;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var hit in hits.Current)
            Deflect(hit);
    }

    void Deflect(in HeroDamagedEvent hit)
    {
        // Covered hits and heroes without Deflect return nothing, nor does a dealer without a
        // position, which the request needs.
        if (hit.IsCovered || heroes.Get(hit.HeroId).model is not { Deflect: > 0 } model || !positions.TryGet(hit.UnitDealerId, out var dealer))
            return;

        // With DirectDamage 100, Deflect 0.2 and DeflectHeal 0.5, the dealer is sent 20 damage and
        // the hero 10 healing.
        var reflected = hit.DirectDamage * model.Deflect;
        unitDamage.Publish(new(hit.UnitDealerId, hit.HeroId, Entity.Invalid, Entity.Invalid, reflected, dealer.position, IgnoreDefence: true));
        if (model.DeflectHeal > 0)
            heals.Publish(new HeroHealRequest(hit.HeroId, hit.HeroId, reflected * model.DeflectHeal));
    }
}
