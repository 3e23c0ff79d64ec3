namespace Engine.Ecs;

/// <summary>Gives a system a record of its own for every entity of a filter.</summary>
/// <remarks>The record is a component like any other: read and change it through its store. One processor serves one type of record.</remarks>
public sealed class StateProcessor<TState> : IDisposable where TState : struct
{
    readonly Filter filter;
    readonly Func<Entity, TState> setUp;
    readonly Action<TState>? cleanUp;
    readonly ComponentStore<TState> states;
    readonly Queue<TState> removed = [];

    /// <summary>Follows a filter. Set-up makes the record of an entity; clean-up gets its last value when the entity has left or is gone.</summary>
    public StateProcessor(Filter filter, Func<Entity, TState> setUp, Action<TState>? cleanUp = null)
    {
        this.filter = filter;
        this.setUp = setUp;
        this.cleanUp = cleanUp;
        states = filter.World.Store<TState>();
        states.Removed = removed;
        Entities = filter.World.Filter.With<TState>().Build();
    }

    /// <summary>The entities that have a record.</summary>
    public Filter Entities { get; }

    /// <summary>Makes records for entities that joined the filter, cleans up those of entities that left it, and commits. The owner calls it first thing in its update.</summary>
    public void Process()
    {
        foreach (var entity in filter)
            if (!states.Has(entity) && filter.World.IsLive(entity))
                states.Set(entity, setUp(entity));
        foreach (var entity in Entities)
            if (!filter.Contains(entity))
                states.Remove(entity);
        CleanUp();
        filter.World.Commit();
    }

    /// <summary>Cleans up all records that are left.</summary>
    public void Dispose()
    {
        foreach (var entity in Entities)
            states.Remove(entity);
        CleanUp();
        states.Removed = null;
    }

    void CleanUp()
    {
        while (removed.TryDequeue(out var state))
            cleanUp?.Invoke(state);
    }
}
