using System.Diagnostics.CodeAnalysis;

namespace Engine.Scenes;

/// <summary>A named thing in a scene: a place, components, and children that move with it.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;

    /// <summary>Makes an object that stands in no scene until it gets a parent that does.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Transform = new Transform(this);
        SetParent(parent, keepWorldPlace: false);
    }

    internal SceneObject(SceneTree tree) : this("Root")
    {
        Tree = tree;
        ActiveInHierarchy = true;
    }

    /// <summary>What scenes and code call this object.</summary>
    public string Name { get; set; }

    /// <summary>Place, turn and size.</summary>
    public Transform Transform { get; }

    /// <summary>What kind of thing this is for rays, cameras and lights.</summary>
    public Layer Layer { get; set; }

    /// <summary>The object that this one hangs on.</summary>
    public SceneObject? Parent { get; private set; }

    /// <summary>The objects that hang on this one, in order.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>All components, live or not, in the order in which they were added.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>The live tree that this object stands in, or none.</summary>
    public SceneTree? Tree { get; private set; }

    /// <summary>Whether the object was destroyed; nothing may be done with it any more.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the object and all its parents are active and stand in a scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The object's own switch; an inactive parent hides it all the same.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Refresh();
        }
    }

    /// <summary>Hangs the object on another one; without a parent it leaves the scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        if (parent?.IsPartOf(this) == true)
            throw new InvalidOperationException($"'{Name}' can't hang on its own child '{parent.Name}'");
        var (position, rotation) = keepWorldPlace ? (Transform.Position, Transform.Rotation) : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Transform.MarkMoved();
        if (keepWorldPlace)
            Transform.Place(position, rotation);
        Refresh();
    }

    /// <summary>Whether this is an object or hangs somewhere below it.</summary>
    public bool IsPartOf(SceneObject whole)
    {
        for (var above = this; above != null; above = above.Parent)
            if (above == whole)
                return true;
        return false;
    }

    /// <summary>Adds a new component.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component that was made elsewhere.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Object = this;
        components.Add(component);
        RefreshComponent(component);
        return component;
    }

    /// <summary>Takes a component off the object for good.</summary>
    public void Remove(Component component)
    {
        if (!components.Remove(component))
            return;
        component.Enabled = false;
        if (component.HasWoken)
            SceneTree.Guard(component, static c => c.OnDestroy());
    }

    /// <summary>The first component of a kind, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The first component of a kind, if there is one.</summary>
    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = Get<T>()) != null;

    /// <summary>The first component of a kind on this object or below it, or none.</summary>
    public T? GetInChildren<T>(bool includeInactive = true) where T : class
    {
        if (!includeInactive && !active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Collects the components of a kind on this object and below it, parents first.</summary>
    public void CollectInChildren<T>(ICollection<T> found, bool includeInactive = true) where T : class
    {
        if (!includeInactive && !active)
            return;
        foreach (var component in components)
            if (component is T wanted)
                found.Add(wanted);
        foreach (var child in children)
            child.CollectInChildren(found, includeInactive);
    }

    /// <summary>The object at a path of names below this one ("Arm/Hand"), or none.</summary>
    public SceneObject? Find(string path)
    {
        var found = this;
        foreach (var range in path.AsSpan().Split('/'))
            if ((found = found.Child(path.AsSpan(range))) == null)
                return null;
        return found;
    }

    /// <summary>Sets the layer of this object and of everything below it.</summary>
    public void SetLayerOfAll(Layer layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerOfAll(layer);
    }

    /// <summary>Ends the object, its components and its children.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        SetParent(null, keepWorldPlace: false);
        Dispose();
    }

    /// <inheritdoc/>
    public override string ToString() => Parent is { Parent: not null } ? $"{Parent}/{Name}" : Name;

    internal void MarkChildrenMoved()
    {
        foreach (var child in children)
            child.Transform.MarkMoved();
    }

    internal void RefreshComponent(Component component)
    {
        var live = ActiveInHierarchy && component.Enabled && components.Contains(component);
        if (live == component.IsLive)
            return;
        component.IsLive = live;
        if (live)
            Tree!.Enter(component);
        else
            Tree!.Leave(component);
    }

    SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    // Parents wake before their children and fall asleep after them. Callbacks may change the tree while we walk it.
    void Refresh()
    {
        var live = active && Parent is { ActiveInHierarchy: true };
        if (live == ActiveInHierarchy)
            return;
        if (live)
        {
            ActiveInHierarchy = true;
            Tree = Parent!.Tree;
            RefreshComponents();
            RefreshChildren();
        }
        else
        {
            ActiveInHierarchy = false;
            RefreshChildren();
            RefreshComponents();
            if (!ActiveInHierarchy)
                Tree = null;
        }
    }

    // When a callback moved things, the walk starts again; what is up to date already takes no time.
    void RefreshComponents()
    {
        for (var i = 0; i < components.Count;)
        {
            var component = components[i];
            RefreshComponent(component);
            i = i < components.Count && components[i] == component ? i + 1 : 0;
        }
    }

    void RefreshChildren()
    {
        for (var i = 0; i < children.Count;)
        {
            var child = children[i];
            child.Refresh();
            i = i < children.Count && children[i] == child ? i + 1 : 0;
        }
    }

    void Dispose()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        foreach (var child in children.ToArray())
            child.Dispose();
        foreach (var component in components.ToArray())
            if (component.HasWoken)
                SceneTree.Guard(component, static c => c.OnDestroy());
    }
}
