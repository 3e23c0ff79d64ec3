namespace Engine.Widgets.Layout;

/// <summary>A list that scrolls when it does not fit.</summary>
public sealed class ScrollList(params IEnumerable<Widget> children) : ScrollGridFlow(children);
