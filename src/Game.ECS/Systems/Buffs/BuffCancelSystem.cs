/*
 * Asks the subclass about each buff that isn't cancelled yet, and publishes a cancel request with
 * the buff's Guid wherever Ends says yes. The buff itself isn't changed here. OnAwake and OnUpdate
 * are sealed, so subclasses can't replace the filter or the loop.
 */
using Game.ECS.Components.Buffs;
using Game.ECS.Requests.Buffs;

namespace Game.ECS.Systems.Buffs;

/// <summary>Ends buffs before their time, because of something that happened to whoever has them.</summary>
public abstract class BuffCancelSystem : SystemBase
{
    [Inject] protected readonly RequestChannel<CancelBuffRequest> cancelRequests;
    [Inject] protected readonly ComponentStore<BuffComponent> buffs;

    Filter live;

    public sealed override void OnAwake() => live = World.Filter.With<BuffComponent>().Without<BuffCanceledMarker>().Build();

    public sealed override void OnUpdate(float deltaTime)
    {
        foreach (var entity in live)
            if (Ends(buffs.Get(entity)))
                cancelRequests.Publish(new CancelBuffRequest(buffs.Get(entity).model.Guid));
    }

    protected abstract bool Ends(in BuffComponent buff);
}
