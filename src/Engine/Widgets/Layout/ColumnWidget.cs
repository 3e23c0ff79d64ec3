namespace Engine.Widgets.Layout;

/// <summary>Arranges its children from top to bottom.</summary>
public sealed class ColumnWidget(params IEnumerable<Widget> children) : Line(children)
{
    internal override bool IsRow => false;
}
