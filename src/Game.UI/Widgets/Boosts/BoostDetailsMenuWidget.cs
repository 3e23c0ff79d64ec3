using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;
using Velmora.Boosts;

namespace Game.UI.Widgets.Boosts;

/// <summary>Explains where a value comes from.</summary>
public sealed class BoostDetailsMenuWidget(string header, BoostTotalValueInfo totalValueInfo, BoostDetails boostDetails) : StatefulWidget
{
    public string Header => header;

    public BoostTotalValueInfo TotalValueInfo => totalValueInfo;

    public BoostDetails BoostDetails => boostDetails;

    public Action? OnClose { get; init; }
}

sealed class BoostDetailsMenuState : HigherOrderState<BoostDetailsMenuWidget>
{
    const float Gap = 16;

    // More of them scroll.
    const int MostThatFit = 12;

    static readonly BoostType[] BoostTypeOrder = [BoostType.Additive, BoostType.Multiplicative, BoostType.AdditivePercent, BoostType.MultiplicativePercent];

    protected override Widget Build(BuildContext context)
    {
        var items = Widget.BoostDetails.EnumerateAll().ToArray();
        var scrolls = items.Length > MostThatFit;
        var groups = items.GroupBy(static item => item.Type).OrderBy(static group => Array.IndexOf(BoostTypeOrder, group.Key)).Select(BuildGroup);
        Widget list = scrolls
            ? new ScrollList(groups) { Align = Alignment.Centre, LineGap = Gap, ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack }
            : new ColumnWidget(groups) { Gap = Gap };
        return new PopupWidget(Widget.Header)
        {
            Content = new ColumnWidget(new BoostTotalValueWidget(Widget.TotalValueInfo), list) { Gap = Gap, Fills = scrolls },
            OnClose = Widget.OnClose,
        };
    }

    GroupingWidget BuildGroup(IGrouping<BoostType, BoostDetails.Item> group) => new(new ColumnWidget(
        group.OrderBy(static item => item.Info.Category, StringComparer.Ordinal).Select((item, index) => new BoostItemWidget(item, Widget.TotalValueInfo.OutputType, index))))
    {
        GroupingKey2 = "BOOST_TYPE_" + group.Key,
        ViewReference = UiConstants.Views.Boosts.BoostGrouping,
    };
}
