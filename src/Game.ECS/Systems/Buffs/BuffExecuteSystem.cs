/*
 * Execute puts markers on a buff's target for damage transfer, taunting and damage collection, and
 * Expire takes them off again. Each marker records the buff it came from, by entity or by model,
 * and Expire compares that before it removes anything. OnUpdate is empty, so things happen only
 * when these two methods are called.
 */
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Buffs;

/// <summary>Begins and ends what a buff does beyond changing numbers. A buff only ever ends what it began itself.</summary>
public sealed class BuffExecuteSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroForceFieldApplyRequest> forceFieldRequests;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDamageTransferMarker> transfers;
    [Inject] readonly ComponentStore<UnitTauntedMarker> taunts;
    [Inject] readonly ComponentStore<BuffCollectDamageMarker> collectors;

    public override void OnUpdate(float deltaTime) { }

    public void Execute(in BuffComponent buff)
    {
        var (model, target) = (buff.model, buff.targetEntity);
        // Replaces the marker of an earlier buff, whose Expire then finds another source and
        // leaves it alone.
        if (model.HasDamageTransferBoost)
            transfers.Set(target, new() { commonReceiverId = buff.casterId, sourceEntityId = buff.selfEntity });
        // Unlike the other two markers, a taunt already in place stays. A rating below zero sets
        // ignoreTarget.
        if (model.TauntRating != 0 && !taunts.Has(target))
            taunts.Set(target, new() { targetEntityId = buff.casterId, sourceEntityId = buff.selfEntity, ignoreTarget = model.TauntRating < 0 });
        if (model.Def.collectTargetDamage)
            collectors.Set(target, new() { collectDamageBuff = model });
    }

    public void Expire(in BuffComponent buff)
    {
        var (model, target) = (buff.model, buff.targetEntity);
        if (transfers.Get(target).sourceEntityId == buff.selfEntity)
            transfers.Remove(target);
        if (taunts.Get(target).sourceEntityId == buff.selfEntity)
            taunts.Remove(target);
        if (collectors.Get(target).collectDamageBuff != model)
            return;

        collectors.Remove(target);
        // The force field goes to the caster, sized by the damage the target took. A caster that
        // is no hero gets none.
        if (heroes.TryGet(buff.casterId, out var caster) && caster.model.CollectDamageToForcePercent > 0)
            forceFieldRequests.Publish(new(buff.casterId, buff.casterId, caster.model.CollectDamageToForcePercent * model.CollectedDamage));
    }
}
