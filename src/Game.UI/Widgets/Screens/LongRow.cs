using Engine.Canvas;
using Engine.Widgets.Layout;

namespace Game.UI.Widgets.Screens;

/// <summary>A row that begins to scroll when there is more than fits. A bar below it tells so.</summary>
static class LongRow
{
    public static Widget Of(Widget[] children, int fitting, float gap, Alignment align = Alignment.Start) => children.Length > fitting
        ? new ScrollGridFlow(children) { IsHorizontal = true, Align = Alignment.Centre, Gap = gap, ScrollBar = UiConstants.Views.HorizontalScrollGridFlowScrollbarWhite }
        : new RowWidget(children) { Align = align, Gap = gap, Fills = true };
}
