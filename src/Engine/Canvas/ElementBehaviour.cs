namespace Engine.Canvas;

/// <summary>Something that works on one element: a button, an animation, a binding.</summary>
public abstract class ElementBehaviour
{
    // The canvas on which it works, or nothing while it rests.
    CanvasRoot? canvas;

    /// <summary>What it works on.</summary>
    public Element Element { get; private set; } = null!;

    /// <summary>Whether it works while its element is on a canvas and shown.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            Follow();
        }
    } = true;

    /// <summary>Whether it works now.</summary>
    public bool IsLive => canvas != null;

    /// <summary>Its place among all that the canvas updates.</summary>
    internal int UpdateIndex { get; set; }

    /// <summary>Runs once, when the behaviour is added to its element.</summary>
    protected virtual void OnAdded() { }

    /// <summary>Runs whenever the behaviour begins to work.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Runs whenever the behaviour stops working; also before the end.</summary>
    protected virtual void OnDisabled() { }

    /// <summary>Runs once, when the element is destroyed.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>Runs after the element got another size.</summary>
    protected internal virtual void OnResized() { }

    /// <summary>Runs when the element is put away for another use, which should find it as if it were new.</summary>
    protected internal virtual void OnRenewed() { }

    internal void Begin(Element element)
    {
        Element = element;
        OnAdded();
        Follow();
    }

    internal void Follow()
    {
        var isWanted = IsEnabled && Element is { IsLive: true };
        if (isWanted == IsLive)
            return;
        var left = canvas;
        canvas = isWanted ? Element.Canvas : null;
        if (this is ICanvasUpdate)
            if (isWanted)
                canvas!.AddUpdate(this);
            else
                left!.RemoveUpdate(this);
        if (!isWanted)
            (this as PointerBehaviour)?.Cancel();
        if (isWanted)
            OnEnabled();
        else
            OnDisabled();
    }

    internal void End() => OnDestroyed();
}
