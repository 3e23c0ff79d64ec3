using Engine.Reactive;

namespace Game.ECS.Systems.WorldView;

/// <summary>Tells the interface of one kind of things in the battle. Their data objects are used again and again, and end with the battle.</summary>
public abstract class DynamicDataSystem<TData> : SystemBase where TData : class, IUiDynamicData
{
    [Inject] private protected readonly UiDynamicContext dynamicContext;

    readonly Stack<TData> idle = [];
    LifetimeController lifetimeController;

    /// <summary>How many are seen at once in a busy fight. As many are made before it begins.</summary>
    protected virtual int UsualCount => 1;

    public override void OnAwake()
    {
        lifetimeController = Lifetime.Eternal.CreateNested();
        while (idle.Count < UsualCount)
        {
            idle.Push(Create(lifetimeController.Lifetime));
            dynamicContext.Reserve(idle.Peek());
        }
    }

    public override void Dispose()
    {
        dynamicContext.Clear<TData>();
        idle.Clear();
        lifetimeController.Dispose();
    }

    protected abstract TData Create(Lifetime lifetime);

    /// <summary>Shows one more. It still has the values of its last use: the caller writes all of them in this update.</summary>
    private protected TData Publish()
    {
        var data = idle.TryPop(out var used) ? used : Create(lifetimeController.Lifetime);
        dynamicContext.Add(data);
        return data;
    }

    private protected void Withdraw(TData data)
    {
        dynamicContext.Remove(data);
        idle.Push(data);
    }
}
