using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;
using Velmora.Boosts;

namespace Game.UI.Widgets.Boosts;

/// Explains where a value comes from.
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

    protected override Widget Build(BuildContext context) => new PopupWidget(Widget.Header)
    {
        Content = new ColumnWidget(new BoostTotalValueWidget(Widget.TotalValueInfo), BuildItems()) { Gap = Gap },
        OnClose = Widget.OnClose,
    };

    Widget BuildItems()
    {
        var items = Widget.BoostDetails.EnumerateAll().ToArray();
        var groups = items.GroupBy(static item => item.Type).OrderBy(static group => Array.IndexOf(BoostTypeOrder, group.Key)).Select(BuildGroup);
        return items.Length <= MostThatFit
            ? new ColumnWidget(groups) { Gap = Gap }
            : new ScrollList(groups) { Align = Alignment.Centre, LineGap = Gap, ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack };
    }

    GroupingWidget BuildGroup(IGrouping<BoostType, BoostDetails.Item> group) => new(new ColumnWidget(
        group.OrderBy(static item => item.Info.Category, StringComparer.Ordinal).Select((item, index) => new BoostItemWidget(item, Widget.TotalValueInfo.OutputType, index))))
    {
        GroupingKey2 = "BOOST_TYPE_" + group.Key,
        ViewReference = UiConstants.Views.Boosts.BoostGrouping,
    };
}
