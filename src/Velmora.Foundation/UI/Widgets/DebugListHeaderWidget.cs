/*
 * Turns a title into a line of black text: the widget only carries the string, and its state
 * builds the text widget from it.
 */
using Engine.Drawing;
using Engine.Widgets;
using Engine.Widgets.Layout;

namespace Velmora.UI.Widgets;

/// <summary>The title of a list for developers.</summary>
public sealed class DebugListHeaderWidget(string title = "") : Widget
{
    /// <summary>What it says.</summary>
    public string Title => title;

    /// <inheritdoc/>
    protected override State CreateState(StateProvider states) => new DebugListHeaderState();
}

sealed class DebugListHeaderState : HigherOrderState<DebugListHeaderWidget>
{
    /// <summary>
    /// Reads the title from the widget at each build and keeps no copy; an omitted title gives
    /// empty text, still with Height 40.
    /// </summary>
    protected override Widget Build(BuildContext context) => new TextWidget(Widget.Title) { Size = 30, Height = 40, Colour = new Colour(0, 0, 0) };
}
