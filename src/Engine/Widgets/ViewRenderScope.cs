namespace Engine.Widgets;

/// <summary>Tells a view what is rendered in it. Each view has its own.</summary>
public sealed class ViewRenderScope : IDisposable
{
    static IViewTreeElement? rendering;

    IViewTreeElement? outer;

    /// <summary>Begins the rendering of a view. It ends with the "using" that holds the result.</summary>
    public ViewRenderScope Enter(IViewTreeElement view)
    {
        outer = rendering;
        rendering = view;
        return this;
    }

    /// <summary>Makes a view a child of the one that renders now.</summary>
    public void Link(IViewTreeElement view) => rendering?.AddChild(view);

    /// <summary>Ends the rendering.</summary>
    public void Dispose() => rendering = outer;
}
