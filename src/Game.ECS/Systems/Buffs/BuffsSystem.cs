/*
 * Turns queued requests into changes of buff entities, while commands create, stack and cancel the
 * models behind them. An update first disposes the entities that the update before marked as
 * canceled, then handles cancellations by key, cancellations by guid, and last the applications.
 * Each target's appliedBuffs maps a buff key to the entity that carries it, which decides whether
 * a request starts a buff or stacks it. Each stack has its own entry in the durations list; this
 * class fills those entries but doesn't count them down.
 */
using Engine.Hosting;
using Game.Domain.Buffs;
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Buffs;
using Game.ECS.Requests.Buffs;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Buffs;

/// <summary>Puts buffs on heroes and enemies, stacks them, and takes them off again.</summary>
public sealed class BuffsSystem : SystemBase
{
    // Long enough for every effect that marks a buff's beginning or end.
    const float MomentEffectTime = 3;

    [Inject] readonly RequestChannel<ApplyBuffRequest> applyRequests;
    [Inject] readonly RequestChannel<CancelBuffRequest> cancelRequests;
    [Inject] readonly RequestChannel<CancelBuffsAllRequest> cancelAllRequests;
    [Inject] readonly EventChannel<BuffAppliedEvent> appliedEvents;
    [Inject] readonly EventChannel<BuffCanceledEvent> canceledEvents;
    [Inject] readonly EventChannel<BuffExpiredEvent> expiredEvents;
    [Inject] readonly ComponentStore<BuffComponent> buffs;
    [Inject] readonly ComponentStore<BuffOwnerComponent> owners;
    [Inject] readonly ComponentStore<BuffCanceledMarker> canceledMarkers;
    [Inject] readonly ComponentStore<BuffEffectMarker> effectMarkers;
    [Inject] readonly ComponentStore<GuidProviderComponent> guids;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<HeroDeadMarker> deadHeroes;
    [Inject] readonly AliveBuffsModel aliveBuffsModel;
    [Inject] readonly BuffsModel buffsModel;
    [Inject] readonly BuffExecuteSystem buffExecuteSystem;
    [Inject] readonly TimedEffectsSystem timedEffectsSystem;

    Filter live;
    Filter canceled;

    public override void OnAwake()
    {
        live = World.Filter.With<BuffComponent>().Without<BuffCanceledMarker>().Build();
        canceled = World.Filter.With<BuffCanceledMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in canceled)
            World.Dispose(entity);
        foreach (ref readonly var request in cancelAllRequests.Consume())
            CancelByKey(request.BuffKey);
        foreach (ref readonly var request in cancelRequests.Consume())
            ProcessCancel(request.BuffGuid);
        // Applications come after cancellations, so a buff that is canceled and applied in one
        // update ends up as a new one.
        foreach (ref readonly var request in applyRequests.Consume())
            ProcessApply(request);
    }

    void ProcessCancel(string buffGuid)
    {
        if (!aliveBuffsModel.TryGetByGuid(buffGuid, out var model))
            return;
        // A grouped buff takes the live buffs of the same key with it, on other targets too; any
        // other buff is canceled alone.
        foreach (var entity in live)
            if (buffs.Get(entity).model is var other && (other == model || (model.Def.isGrouped && other.Key == model.Key)))
                CancelBuff(buffs.Get(entity));
    }

    void ProcessApply(in ApplyBuffRequest request)
    {
        // A buff without stacks has no timer that would ever end it.
        var target = request.TargetId;
        if (request.InitialStacks < 1 || !guids.Has(target) || deadUnits.Has(target) || deadHeroes.Has(target))
            return;
        // A unique buff is canceled wherever it lives. That also removes it from its owner's
        // appliedBuffs, so the lookup below leads to a new buff even when this target already had
        // it.
        if (buffsModel.TryGet(request.BuffKey, out var kind) && kind.IsUnique)
            CancelByKey(request.BuffKey);

        var appliedBuffs = owners.Add(target).appliedBuffs ??= [];
        if (appliedBuffs.TryGetValue(request.BuffKey, out var present))
            StackBuff(present, request.InitialStacks);
        else
            ApplyBuff(request, appliedBuffs);
    }

    void ApplyBuff(in ApplyBuffRequest request, Dictionary<string, Entity> appliedBuffs)
    {
        var target = request.TargetId;
        var create = new CreateBuffCommand(request.BuffKey, request.OwnerGuid, guids.Get(target).guid, request.InitialStacks);
        // Without a guid there is no model to build on, so no entity, timer or event may follow.
        if (World.Execute(create, default(string)) is not { } guid)
            return;

        var (entity, model) = (World.CreateEntity(), aliveBuffsModel.GetByGuid(guid));
        var buff = new BuffComponent { model = model, selfEntity = entity, targetEntity = target, casterId = request.CasterId, durations = [] };
        AddTimers(buff, request.InitialStacks);
        buffs.Set(entity, buff);
        if (model.BodyEffectPrefab != null || model.WeaponEffectPrefab != null)
            effectMarkers.Add(entity);
        appliedBuffs[model.Key] = entity;
        appliedEvents.NextFrame(new BuffAppliedEvent(target, entity, model.Key));
        timedEffectsSystem.SpawnAtTargetBody(model.BodyEffectOnApply, target, MomentEffectTime);
        buffExecuteSystem.Execute(buff);

        // The very next request may be for a unique buff that replaces this one.
        World.Commit();
    }

    void StackBuff(Entity entity, int stacks)
    {
        // An entry in appliedBuffs must point to an entity that still has its component;
        // CancelBuff keeps to this by removing the entry.
        if (!buffs.TryGet(entity, out var buff))
        {
            Log.Error("Buff entity was disposed incorrectly");
            return;
        }
        var model = buff.model;
        // An accepted stack adds its own timers and leaves the older ones alone. When the buff
        // can't stack or the command returns false, only the first timer is reset, and only if the
        // buff refreshes and hasn't expired.
        if (model.Stackable && World.Execute(new StackBuffCommand(model.Guid, stacks), false))
            AddTimers(buff, stacks);
        else if (model.RefreshOnStack && !model.IsExpired)
            buff.durations[0] = model.MaxDuration;
    }

    /// <summary>
    /// Adds one timer for each stack: 2 stacks of a 5-second buff add 5 and 5. The list is shared
    /// with the stored component, so nothing has to be written back.
    /// </summary>
    static void AddTimers(in BuffComponent buff, int stacks)
    {
        for (var i = 0; i < stacks; i++)
            buff.durations.Add(buff.model.MaxDuration);
    }

    void CancelByKey(string buffKey)
    {
        foreach (var entity in live)
            if (buffs.Get(entity).model.Key == buffKey)
                CancelBuff(buffs.Get(entity));
    }

    void CancelBuff(in BuffComponent buff)
    {
        // Several requests in one update can reach the same buff; the marker keeps its events and
        // expiry from running twice.
        if (canceledMarkers.Has(buff.selfEntity))
            return;
        var (model, target) = (buff.model, buff.targetEntity);
        if (owners.TryGet(target, out var owner))
        {
            owner.appliedBuffs.Remove(model.Key);
            timedEffectsSystem.SpawnAtTargetBody(model.BodyEffectOnCancel, target, MomentEffectTime);
        }
        World.Execute(new CancelBuffCommand(model.Guid));
        // Marking instead of disposing keeps the entity there for Expire below; the next update
        // disposes it.
        canceledMarkers.Add(buff.selfEntity);
        canceledEvents.NextFrame(new BuffCanceledEvent(buff.selfEntity));
        buffExecuteSystem.Expire(buff);
        expiredEvents.NextFrame(new BuffExpiredEvent(target, model.Key));
    }
}
