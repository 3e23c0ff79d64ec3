using Engine.Hosting;

namespace Engine.Scenes;

/// <summary>Everything that stands in a scene now, and the frame callbacks of its components.</summary>
public sealed partial class SceneTree
{
    readonly List<LiveComponents> lists = [];
    readonly Dictionary<Type, LiveComponents[]> listsOfType = [];
    readonly LiveComponents<IFrameUpdate> updates;
    readonly LiveComponents<ILateFrameUpdate> lateUpdates;
    readonly List<Component> starting = [];
    readonly List<IFrameUpdate> updating = [];
    readonly List<ILateFrameUpdate> lateUpdating = [];
    readonly FrameFailures failures = new();

    /// <summary>An empty tree.</summary>
    public SceneTree()
    {
        Root = new SceneObject(this);
        updates = Track<IFrameUpdate>();
        lateUpdates = Track<ILateFrameUpdate>();
    }

    /// <summary>The object on which all scenes hang.</summary>
    public SceneObject Root { get; }

    /// <summary>Real seconds since the last frame, for late callbacks that pauses and slow motion leave alone.</summary>
    public float RealDeltaTime { get; private set; }

    /// <summary>Size in pixels of the screen that shows the scenes.</summary>
    public Vector2 ScreenSize { get; set; }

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
            if (component.IsListed && added.Holds(component))
                added.Add(component);
        return added;
    }

    /// <summary>The first object with this name or path of names ("Crate 1/Lid"), wherever it stands. Active ones go before inactive ones.</summary>
    public SceneObject? Find(string path) => Find(Root, path, active: true) ?? Find(Root, path, active: false);

    /// <summary>Ends everything that stands in the tree.</summary>
    public void Clear()
    {
        // Whatever ends may leave something behind, such as smoke.
        while (Root.Children.Count > 0)
            Root.Children[0].Destroy();
        while (Root.Components.Count > 0)
            Root.Remove(Root.Components[0]);
        failures.Forget();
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
        updates.CopyTo(updating);
        foreach (var item in updating)
            if (((Component)item).IsLive)
                Guard(item, deltaTime, static (i, time) => i.OnUpdate(time));
        updating.Clear();
    }

    /// <summary>Runs every late frame callback. Without real seconds, the scaled ones are taken for them.</summary>
    public void LateUpdate(float deltaTime, float? realDeltaTime = null)
    {
        RealDeltaTime = realDeltaTime ?? deltaTime;
        lateUpdates.CopyTo(lateUpdating);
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
            if (!component.IsLive || component.IsListed)
                return; // it switched itself off, or off and on
        }
        component.IsListed = true;
        foreach (var list in ListsFor(component))
            list.Add(component);
        if (!component.HasStarted)
            starting.Add(component);
        Guard(component, static c => c.OnEnable());
    }

    internal void Leave(Component component)
    {
        if (!component.IsListed)
            return; // it left while it woke
        component.IsListed = false;
        var holders = ListsFor(component); // without those that the component itself asks for as it leaves
        Guard(component, static c => c.OnDisable());
        foreach (var list in holders)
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

    void Guard<T>(T item, float deltaTime, Action<T, float> callback)
    {
        try
        {
            callback(item, deltaTime);
        }
        catch (Exception exception)
        {
            failures.Tell(item!, exception, $"{item!.GetType().Name} on '{((Component)(object)item).Object}' failed");
        }
    }

    static SceneObject? Find(SceneObject above, string path, bool active)
    {
        foreach (var child in above.Children)
            if (child.ActiveInHierarchy == active && IsAt(child, path))
                return child;
            else if (Find(child, path, active) is { } found)
                return found;
        return null;
    }

    static bool IsAt(SceneObject? found, ReadOnlySpan<char> path)
    {
        var cut = path.LastIndexOf('/');
        return found != null && path[(cut + 1)..].SequenceEqual(found.Name) && (cut < 0 || IsAt(found.Parent, path[..cut]));
    }

    LiveComponents[] ListsFor(Component component)
    {
        var type = component.GetType();
        if (!listsOfType.TryGetValue(type, out var found))
            listsOfType[type] = found = FindLists(component);
        return found;
    }

    // Apart from its caller, which runs often: the closure would be made at every call.
    LiveComponents[] FindLists(Component component) => [.. lists.Where(list => list.Holds(component))];
}
