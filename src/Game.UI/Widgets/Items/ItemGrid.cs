using Engine.Canvas;
using Engine.Widgets.Layout;

namespace Game.UI.Widgets.Items;

/// <summary>The look of a long list of items. The dismantling screen, which shows two at once, has smaller cards.</summary>
static class ItemGrid
{
    public const int CellsInALine = 4;

    public static ScrollGridFlow Build(IEnumerable<Widget> cells) => new(cells)
    {
        MaxAcross = CellsInALine,
        Align = Alignment.Centre,
        Gap = 21,
        LineGap = 15,
        Padding = new Edges(18, 54, 18, 0),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
    };
}
