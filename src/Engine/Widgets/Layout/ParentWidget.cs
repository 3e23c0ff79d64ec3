namespace Engine.Widgets.Layout;

/// <summary>A widget that arranges others. A list that tells its readers of changes is followed.</summary>
public abstract class ParentWidget : Widget
{
    private protected ParentWidget(IEnumerable<Widget> children) => Children = children;

    internal IEnumerable<Widget> Children { get; }
}
