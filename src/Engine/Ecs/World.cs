using System.Reflection;

namespace Engine.Ecs;

/// <summary>The simulation: entities with their components, the systems that move them, and the messages between systems.</summary>
/// <remarks>Component values change at once. Which entities a filter holds changes at a commit, and one follows every system.</remarks>
public sealed class World : IDisposable
{
    // Places are used again by entities of any kind. With this much room hardly anything has to grow in the middle of play.
    const int UsualEntities = 256;
    const int UsualComponents = 48;

    static World? current;

    readonly Dictionary<Type, ComponentStore> stores = [];
    readonly Dictionary<Type, RequestChannel> requests = [];
    readonly Dictionary<Type, EventChannel> events = [];
    readonly List<EventChannel> delivering = [];
    readonly List<Filter> filters = [];
    SystemsGroup[] groups = [];

    EntityRecord[] records = [.. Enumerable.Range(0, UsualEntities).Select(static _ => EntityRecord.Create())];
    int recordCount;
    long created;
    readonly Stack<int> free = [];
    readonly List<int> ended = [];
    readonly List<(Entity Entity, ComponentStore Store)> changes = [];
    readonly List<Filter> changedFilters = [];

    /// <summary>An empty world.</summary>
    public World(string name)
    {
        Name = name;
        Filter = new FilterBuilder(this, [], []);
        ByAge = (one, other) => records[one.Index].Number.CompareTo(records[other.Index].Number);
    }

    /// <summary>The world that the game plays in. When it is disposed, the next game gets a new one.</summary>
    public static World Default => current ??= new World("Default");

    /// <summary>What messages call this world.</summary>
    public string Name { get; }

    /// <summary>How many entities exist.</summary>
    public int EntityCount => recordCount - free.Count - ended.Count;

    /// <summary>Begins to name the components of a filter.</summary>
    public FilterBuilder Filter { get; }

    internal Comparison<Entity> ByAge { get; }

    /// <summary>Makes an entity without components.</summary>
    public Entity CreateEntity()
    {
        if (!free.TryPop(out var index))
        {
            index = recordCount++;
            if (index == records.Length)
                Array.Resize(ref records, index * 2);
            if (index >= UsualEntities)
                records[index] = EntityRecord.Create();
        }
        records[index].Number = created++;
        return new Entity(index, records[index].Generation);
    }

    /// <summary>Ends an entity and removes its components. If it is gone already, nothing happens.</summary>
    public void Dispose(Entity entity)
    {
        if (!IsLive(entity))
            return;
        ref var record = ref records[entity.Index];
        foreach (var store in record.Components)
        {
            store.Clear(entity);
            changes.Add((entity, store));
        }
        record.Components.Clear();
        record.Generation++;
        ended.Add(entity.Index);
    }

    /// <summary>Whether an id stands for an entity that exists.</summary>
    public bool IsLive(Entity entity) =>
        (uint)entity.Index < (uint)recordCount && records[entity.Index].Generation == entity.Generation;

    /// <summary>The components of a type; always the same store.</summary>
    public ComponentStore<T> Store<T>() where T : struct => (ComponentStore<T>)Store(typeof(T));

    /// <summary>The components of a type that is known only at run time.</summary>
    public ComponentStore Store(Type component) =>
        stores.TryGetValue(component, out var store) ? store : stores[component] = Make<ComponentStore>(typeof(ComponentStore<>), component, this);

    /// <summary>Gives an entity a component, in the place of one that it may have.</summary>
    public void Set<T>(Entity entity, in T component = default) where T : struct => Store<T>().Set(entity, component);

    /// <summary>The requests of a type; always the same channel.</summary>
    public RequestChannel<T> Requests<T>() where T : struct => (RequestChannel<T>)Requests(typeof(T));

    /// <summary>The requests of a type that is known only at run time.</summary>
    public RequestChannel Requests(Type request) =>
        requests.TryGetValue(request, out var channel) ? channel : requests[request] = Make<RequestChannel>(typeof(RequestChannel<>), request);

    /// <summary>The events of a type; always the same channel.</summary>
    public EventChannel<T> Events<T>() where T : struct => (EventChannel<T>)Events(typeof(T));

    /// <summary>The events of a type that is known only at run time.</summary>
    public EventChannel Events(Type data) =>
        events.TryGetValue(data, out var channel) ? channel : events[data] = Make<EventChannel>(typeof(EventChannel<>), data);

    /// <summary>Makes an empty group of systems. It runs once it is added.</summary>
    public SystemsGroup CreateGroup() => new(this);

    /// <summary>Gives a group its place among the others, lower numbers first. Its systems awake at the next update.</summary>
    public void AddGroup(int order, SystemsGroup group)
    {
        if (groups.Any(other => other.Order == order))
            throw new InvalidOperationException($"World '{Name}' already has a systems group with the order {order}");
        group.Order = order;
        groups = [.. groups.Append(group).OrderBy(each => each.Order)];
    }

    /// <summary>Ends a group and its systems, and drops all requests that still wait.</summary>
    public void RemoveGroup(SystemsGroup group)
    {
        if (!groups.Contains(group))
            return;
        groups = [.. groups.Where(other => other != group)];
        group.End();
        foreach (var channel in requests.Values)
            channel.Clear();
    }

    /// <summary>Runs one frame: new systems awake, the last frame's events arrive, and the ordinary systems run.</summary>
    public void Update(float deltaTime)
    {
        Commit();

        // This comes before new systems awake: what they publish belongs to the next update.
        foreach (var channel in events.Values)
            if (channel.Advance())
                delivering.Add(channel);

        foreach (var group in groups)
            group.Awake();
        foreach (var channel in delivering)
            channel.Deliver();
        delivering.Clear();
        Commit();

        foreach (var group in groups)
            group.Update(deltaTime);
    }

    /// <summary>Runs the late systems of the frame.</summary>
    public void LateUpdate(float deltaTime)
    {
        Commit();
        foreach (var group in groups)
            group.LateUpdate(deltaTime);
    }

    /// <summary>Lets the filters see all changes made so far. Nobody may be walking a filter meanwhile.</summary>
    public void Commit()
    {
        foreach (var (entity, store) in changes)
            store.Commit(entity);
        foreach (var (entity, store) in changes)
            foreach (var filter in store.Filters)
                if (filter.Check(entity))
                    changedFilters.Add(filter);
        changes.Clear();

        foreach (var filter in changedFilters)
            filter.Arrange();
        changedFilters.Clear();

        // Only now has every filter forgotten the entities that had these places.
        foreach (var index in ended)
            free.Push(index);
        ended.Clear();
    }

    /// <summary>Ends all groups and their systems.</summary>
    public void Dispose()
    {
        foreach (var group in groups)
            RemoveGroup(group);
        if (current == this)
            current = null;
    }

    /// <inheritdoc/>
    public override string ToString() => Name;

    internal void OnAdded(Entity entity, ComponentStore store)
    {
        records[entity.Index].Components.Add(store);
        changes.Add((entity, store));
    }

    internal void OnRemoved(Entity entity, ComponentStore store)
    {
        var components = records[entity.Index].Components;
        components.RemoveAt(components.LastIndexOf(store));
        changes.Add((entity, store));
    }

    internal Filter FindOrMakeFilter(ComponentStore[] with, ComponentStore[] without)
    {
        if (with.Length == 0)
            throw new InvalidOperationException("A filter must name at least one component that its entities have");
        var filter = filters.Find(known => known.IsFor(with, without));
        if (filter == null)
            filters.Add(filter = new Filter(this, with, without));
        return filter;
    }

    static T Make<T>(Type generic, Type data, params object[] arguments) =>
        (T)Activator.CreateInstance(generic.MakeGenericType(data), BindingFlags.Instance | BindingFlags.NonPublic, null, arguments, null)!;

    struct EntityRecord
    {
        public int Generation;
        public long Number;
        public List<ComponentStore> Components;

        public static EntityRecord Create() => new() { Generation = 1, Components = new(UsualComponents) };
    }
}
