using Engine.Hosting;

namespace Engine.Scenes;

/// <summary>Everything that stands in a scene now, and the frame callbacks of its components.</summary>
public sealed class SceneTree
{
    readonly List<LiveComponents> lists = [];
    readonly Dictionary<Type, LiveComponents[]> listsOfType = [];
    readonly LiveComponents<IFrameUpdate> updates;
    readonly LiveComponents<ILateFrameUpdate> lateUpdates;
    readonly List<Component> starting = [];
    readonly List<IFrameUpdate> updating = [];
    readonly List<ILateFrameUpdate> lateUpdating = [];

    /// <summary>An empty tree.</summary>
    public SceneTree()
    {
        Root = new SceneObject(this);
        updates = Track<IFrameUpdate>();
        lateUpdates = Track<ILateFrameUpdate>();
    }

    /// <summary>The object on which all scenes hang.</summary>
    public SceneObject Root { get; }

    /// <summary>The list of live components of a kind: a class, a base class or an interface. Asking again gives the same list.</summary>
    public LiveComponents<T> Track<T>() where T : class
    {
        foreach (var list in lists)
            if (list is LiveComponents<T> known)
                return known;
        var added = new LiveComponents<T>();
        lists.Add(added);
        listsOfType.Clear();
        var present = new List<Component>();
        Root.CollectInChildren(present);
        foreach (var component in present)
            if (component.IsLive && added.Holds(component))
                added.Add(component);
        return added;
    }

    /// <summary>Starts new components, then runs every frame callback.</summary>
    public void Update(float deltaTime)
    {
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { IsLive: true, HasStarted: false } component)
            {
                component.HasStarted = true;
                Guard(component, static c => c.OnStart());
            }
        starting.Clear();

        // Callbacks may add and remove components: walk a copy, skip what has gone.
        updating.AddRange(updates);
        foreach (var item in updating)
            if (((Component)item).IsLive)
                Guard(item, deltaTime, static (i, time) => i.OnUpdate(time));
        updating.Clear();
    }

    /// <summary>Runs every late frame callback.</summary>
    public void LateUpdate(float deltaTime)
    {
        lateUpdating.AddRange(lateUpdates);
        foreach (var item in lateUpdating)
            if (((Component)item).IsLive)
                Guard(item, deltaTime, static (i, time) => i.OnLateUpdate(time));
        lateUpdating.Clear();
    }

    internal void Enter(Component component)
    {
        if (!component.HasWoken)
        {
            component.HasWoken = true;
            Guard(component, static c => c.OnAwake());
            if (!component.IsLive)
                return; // it switched itself off
        }
        foreach (var list in ListsFor(component))
            list.Add(component);
        if (!component.HasStarted)
            starting.Add(component);
        Guard(component, static c => c.OnEnable());
    }

    internal void Leave(Component component)
    {
        Guard(component, static c => c.OnDisable());
        foreach (var list in ListsFor(component))
            list.Remove(component);
    }

    // One broken component must not stop the others.
    internal static void Guard(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{component.GetType().Name} on '{component.Object}' failed");
        }
    }

    static void Guard<T>(T item, float deltaTime, Action<T, float> callback)
    {
        try
        {
            callback(item, deltaTime);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{item!.GetType().Name} on '{((Component)(object)item).Object}' failed");
        }
    }

    LiveComponents[] ListsFor(Component component)
    {
        var type = component.GetType();
        if (!listsOfType.TryGetValue(type, out var found))
            listsOfType[type] = found = [.. lists.Where(list => list.Holds(component))];
        return found;
    }
}
