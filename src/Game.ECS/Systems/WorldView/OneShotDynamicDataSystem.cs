using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows things that the interface plays once, and takes them back when it has.</summary>
public abstract class OneShotDynamicDataSystem<TData> : DynamicDataSystem<TData> where TData : class, IOneShotDynamicData
{
    /// <summary>The oldest comes first.</summary>
    protected List<TData> Playing { get; } = [];

    public override void OnAwake()
    {
        base.OnAwake();
        Playing.EnsureCapacity(UsualCount);
    }

    public sealed override void OnUpdate(float deltaTime)
    {
        // New ones first: a view that hasn't let go of its data yet would mark it as played again, so it must not be reused in this frame.
        PlayNew(deltaTime);
        for (var i = Playing.Count - 1; i >= 0; i--)
            if (Playing[i].IsPlayed)
            {
                Withdraw(Playing[i]);
                Playing.RemoveAt(i);
            }
    }

    public override void Dispose()
    {
        Playing.Clear();
        base.Dispose();
    }

    protected abstract void PlayNew(float deltaTime);

    /// <summary>Has one more played. The caller writes all of its values.</summary>
    protected TData Play()
    {
        var data = Publish();
        data.IsPlayed = false;
        Playing.Add(data);
        return data;
    }
}
