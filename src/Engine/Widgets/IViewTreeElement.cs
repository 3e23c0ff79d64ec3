namespace Engine.Widgets;

/// <summary>Something that a view renders in itself, and that renders things in turn.</summary>
public interface IViewTreeElement
{
    /// <summary>Takes up something that was rendered in this one.</summary>
    void AddChild(IViewTreeElement element);

    /// <summary>Lets go of the state, and has everything in it do the same.</summary>
    void Unmount();
}
