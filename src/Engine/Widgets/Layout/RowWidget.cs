namespace Engine.Widgets.Layout;

/// <summary>Arranges its children from left to right.</summary>
public sealed class RowWidget(params IEnumerable<Widget> children) : Line(children)
{
    internal override bool IsRow => true;
}
