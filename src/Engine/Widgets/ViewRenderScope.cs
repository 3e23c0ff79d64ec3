namespace Engine.Widgets;

/// <summary>Knows what a view has rendered in itself. Each view has its own.</summary>
public sealed class ViewRenderScope : IDisposable
{
    static ViewRenderScope? rendering;

    readonly List<IViewTreeElement> children = [];
    ViewRenderScope? outer;

    /// <summary>Makes something a child of the view that renders now.</summary>
    public static void Link(IViewTreeElement child) => rendering?.children.Add(child);

    /// <summary>Begins the rendering of the view anew. It ends with the "using" that holds the result.</summary>
    public ViewRenderScope Enter()
    {
        children.Clear();
        outer = rendering;
        rendering = this;
        return this;
    }

    /// <summary>Ends the rendering.</summary>
    public void Dispose() => rendering = outer;

    /// <summary>Has everything in the view let go of its state.</summary>
    public void UnmountChildren()
    {
        foreach (var child in children)
            child.Unmount();
        children.Clear();
    }
}
