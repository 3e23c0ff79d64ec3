using Game.ECS.Components.Camera;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows something for every entity of a filter, as long as it is in there. Without a camera all stays as it is.</summary>
public abstract class EntityDynamicDataSystem<TData> : DynamicDataSystem<TData> where TData : class, IUiDynamicData
{
    SingletonFilter<MainCameraComponent> mainCamera;
    ComponentStore<DynamicDataState> states;
    StateProcessor<DynamicDataState> processor;

    protected Engine.Cameras.Camera MainCamera => mainCamera.Instance.camera;

    /// <summary>The entities that get one.</summary>
    protected abstract FilterBuilder Owners { get; }

    public override void OnAwake()
    {
        base.OnAwake();
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        states = World.Store<DynamicDataState>();
        processor = new(Owners.Build(), _ => new DynamicDataState(Publish()), state => Withdraw(state.Data));
    }

    public sealed override void OnUpdate(float deltaTime)
    {
        if (!mainCamera.IsValid)
            return;
        processor.Process();
        foreach (var entity in processor.Entities)
            Write(entity, states.Get(entity).Data);
    }

    public override void Dispose()
    {
        processor.Dispose();
        base.Dispose();
    }

    protected abstract void Write(Entity entity, TData data);

    protected float DistanceTo(Vector3 point) => Vector3.Distance(MainCamera.Transform.Position, point);

    readonly record struct DynamicDataState(TData Data);
}
