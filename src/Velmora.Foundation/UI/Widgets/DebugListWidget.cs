using Engine.Drawing;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;

namespace Velmora.UI.Widgets;

/// <summary>A list of rows to tap, for developers. It lies on a sheet that can be swiped away, which closes its page.</summary>
public sealed class DebugListWidget(string title) : Widget
{
    /// <summary>Stands above the rows.</summary>
    public string Title => title;

    /// <summary>How high the sheet stands until it is pulled up.</summary>
    public float CollapsedHeight { get; init; } = 300;

    /// <summary>The rows.</summary>
    public List<Widget> Items { get; } = [];

    /// <inheritdoc/>
    protected override State CreateState(StateProvider states) => new DebugListState();
}

sealed class DebugListState : HigherOrderState<DebugListWidget>
{
    protected override Widget Build(BuildContext context)
    {
        var list = new ScrollGridFlow([new DebugListHeaderWidget(Widget.Title), .. Widget.Items]);
        return new DismissibleDialog(new Container(list) { Colour = Colour.White }, () => Route.Of(context).Pop()) { CollapsedHeight = Widget.CollapsedHeight };
    }
}
