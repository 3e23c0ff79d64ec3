namespace Engine.Canvas;

// What the player can touch.
public partial class Element
{
    // Badges, glow and the like stand out of what they belong to by less than this.
    const float Overhang = 80;

    /// <summary>Whether a touch on the element's own surface stops here instead of going on to what lies behind. One that listens to touches stops them anyway.</summary>
    public bool CatchesTouches { get; set; }

    /// <summary>Tells which points of the element's surface can be touched, in its units from the lower left corner; nothing is all of them.</summary>
    public Predicate<Vector2>? TouchMask { get; set; }

    /// <summary>Whether the element and everything in it can be pressed. One that can't still covers what lies behind.</summary>
    public bool IsInteractable
    {
        get;
        set
        {
            field = value;
            if (!value)
                Canvas?.Finger.LeaveRefusing();
        }
    } = true;

    /// <summary>Whether neither the element nor anything around it refuses touches.</summary>
    public bool IsInteractableHere => IsInteractable && (Parent?.IsInteractableHere ?? true);

    /// <summary>Whether it shows just this text. Scripts find elements by their name or by what can be read on them.</summary>
    protected internal virtual bool Shows(string text) => false;

    /// <summary>Leads from the canvas's units to the element's.</summary>
    public Vector2 FromCanvas(Vector2 point) =>
        Matrix3x2.Invert(ToCanvas, out var fromCanvas) ? Vector2.Transform(point, fromCanvas) : Vector2.Zero;

    /// <summary>Whether a behaviour on it wants to know of touches.</summary>
    internal bool ListensToTouches
    {
        get
        {
            foreach (var behaviour in behaviours)
                if (behaviour is PointerBehaviour { IsLive: true })
                    return true;
            return false;
        }
    }

    internal void AddPointersTo(List<PointerBehaviour> pointers)
    {
        foreach (var behaviour in behaviours)
            if (behaviour is PointerBehaviour pointer)
                pointers.Add(pointer);
    }

    // Stacks keep their children where they put them. Nobody knows how far anything else stands out of its place.
    private protected virtual bool LinesUpChildren => false;

    bool IsConfined => !IsFree && Parent is { LinesUpChildren: true };

    /// <summary>The frontmost element that stops a touch at a point of the parent and that the filter accepts, or nothing. What can't be seen can't be touched.</summary>
    internal Element? FindTouched(Vector2 point, Predicate<Element>? filter = null)
    {
        if (!isShown || Alpha <= 0 || !TryEnter(ref point) || IsConfined && !Surface.Grown(Overhang).Contains(point))
            return null;
        if (Clip is not { } edges || Surface.Inside(edges).Contains(point))
            for (var i = children.Count - 1; i >= 0; i--)
                if (children[i].FindTouched(point, filter) is { } found)
                    return found;
        var stopsTouch = Covers(point) && (CatchesTouches || ListensToTouches) && (TouchMask?.Invoke(point) ?? true);
        return stopsTouch && (filter?.Invoke(this) ?? true) ? this : null;
    }

    /// <summary>Whether a point of the element lies on its own surface.</summary>
    private protected virtual bool Covers(Vector2 point) => Surface.Contains(point);

    // Nearly everything is only moved, and inverting a matrix takes ten times as long.
    bool TryEnter(ref Vector2 point)
    {
        if (Scale == Vector2.One && Rotation == 0)
        {
            point -= new Vector2(Frame.Left, Frame.Bottom) + Shift + (Parent?.ContentShift ?? Vector2.Zero);
            return true;
        }
        if (!Matrix3x2.Invert(ToParent, out var fromParent))
            return false;
        point = Vector2.Transform(point, fromParent);
        return true;
    }
}
