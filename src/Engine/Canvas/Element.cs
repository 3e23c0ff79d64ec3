namespace Engine.Canvas;

/// <summary>Something on the canvas: it has a place in its parent, perhaps a look, and children in front of it.</summary>
public partial class Element
{
    private protected readonly List<Element> children = [];
    readonly List<ElementBehaviour> behaviours = [];
    bool isShown = true;

    /// <summary>What code, sequences and scripts call it.</summary>
    public string Name { get; set; } = "";

    /// <summary>What it stands in, or nothing.</summary>
    public Element? Parent { get; private set; }

    /// <summary>What stands in it; the last one is in front.</summary>
    public IReadOnlyList<Element> Children => children;

    /// <summary>What works on it.</summary>
    public IReadOnlyList<ElementBehaviour> Behaviours => behaviours;

    /// <summary>The canvas it is on, or nothing.</summary>
    public CanvasRoot? Canvas { get; private protected set; }

    /// <summary>Whether it was destroyed. A destroyed element is on no canvas and never comes back.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Whether it is there at all. A hidden one takes no room, gets no touch and no time.</summary>
    public bool IsShown
    {
        get => isShown;
        set
        {
            if (isShown == value)
                return;
            var wasLive = IsLive;
            isShown = value;
            Parent?.InvalidateLayout();
            FollowLiveness(wasLive);
        }
    }

    /// <summary>Whether it is on a canvas and neither it nor anything around it is hidden.</summary>
    public bool IsLive => isShown && (Parent?.IsLive ?? Canvas != null);

    /// <summary>Puts an element in front of the children, or at a place among them.</summary>
    public T Add<T>(T child, int? index = null) where T : Element
    {
        ObjectDisposedException.ThrowIf(child.IsDestroyed, child);
        child.Remove();
        child.Parent = this;
        children.Insert(index ?? children.Count, child);
        InvalidateLayout();
        if (Canvas != null)
            child.Join(Canvas);
        child.FollowLiveness(wasLive: false);
        return child;
    }

    /// <summary>Takes the element out of its parent. It can be added again.</summary>
    public void Remove()
    {
        if (Parent is not { } parent)
            return;
        var wasLive = IsLive;
        parent.children.Remove(this);
        parent.InvalidateLayout();
        Parent = null;
        Join(null);
        FollowLiveness(wasLive);
    }

    /// <summary>Puts the element in front of its siblings.</summary>
    public void MoveToFront()
    {
        if (Parent is not { } parent || parent.children[^1] == this)
            return;
        parent.children.Remove(this);
        parent.children.Add(this);
        parent.InvalidateLayout();
    }

    /// <summary>Ends the element and everything in it.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Remove();
        while (children.Count > 0)
            children[^1].Destroy();
        IsDestroyed = true;
        foreach (var behaviour in behaviours)
            behaviour.End();
    }

    /// <summary>Adds something that works on the element.</summary>
    public T Add<T>(T behaviour) where T : ElementBehaviour
    {
        behaviours.Add(behaviour);
        behaviour.Begin(this);
        return behaviour;
    }

    /// <summary>The first behaviour of a kind on this element, or nothing.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found)
                return found;
        return null;
    }

    /// <summary>The first behaviour of a kind on this element or the nearest one around it, or nothing.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>The first element with a name, this one included, or nothing.</summary>
    public Element? Find(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in children)
            if (child.Find(name) is { } found)
                return found;
        return null;
    }

    /// <summary>Whether it is another element or stands somewhere in it.</summary>
    public bool IsWithin(Element other) => this == other || Parent is { } parent && parent.IsWithin(other);

    internal int IndexOf(Element child) => children.IndexOf(child);

    /// <inheritdoc/>
    public override string ToString() => Name.Length > 0 ? $"{GetType().Name} '{Name}'" : GetType().Name;

    void Join(CanvasRoot? canvas)
    {
        if (Canvas == canvas)
            return;
        Canvas = canvas;
        foreach (var child in children)
            child.Join(canvas);
    }

    // Behaviours hear it when the element comes to life or leaves it. They may change the tree while they do.
    void FollowLiveness(bool wasLive)
    {
        var isLive = IsLive;
        if (isLive == wasLive)
            return;
        for (var i = 0; i < behaviours.Count; i++)
            behaviours[i].Follow();
        for (var i = 0; i < children.Count;)
        {
            var child = children[i];
            if (child.isShown)
                child.FollowLiveness(wasLive);
            if (i < children.Count && children[i] == child) // otherwise its neighbour has moved up
                i++;
        }
    }
}
