namespace Engine.Widgets;

/// <summary>Something that a view renders in itself.</summary>
public interface IViewTreeElement
{
    /// <summary>Lets go of the state, and has everything in it do the same.</summary>
    void Unmount();
}
