/*
 * Lists a card for each special order in one scrolling column, with no regard to whether it is
 * open today. A card receives the order's key and looks up the rest by itself. Both Return and the
 * ICloseable route lead to the special orders tab.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.SpecialOrders;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// <summary>All bosses who can come on some day, and what they are able to do.</summary>
[HubPage(CoreConstants.MainTabs.BOSSES, Ground = HubPageGround.Blue)]
public sealed class HubMenuBossesContainerWidget : StatefulWidget;

sealed class HubMenuBossesContainerState : ViewState<HubMenuBossesContainerWidget>, IHubMenuBossesContainerState, ICloseable
{
    const float Gap = 20;

    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly World world;

    public HubMenuBossesContainerState() => ContentState = CreateChild(BuildContent);

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBossesContainer;

    public IState ContentState { get; }

    public void Return() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.SecondaryTabs.SPECIAL_ORDERS));

    void ICloseable.Close() => Return();

    /// <summary>
    /// The orders are taken unfiltered, unlike on the special orders page, which keeps those that
    /// are available for selection.
    /// </summary>
    ScrollList BuildContent() => new(specialOrders.Values.Select(static order => new HubMenuBossItemWidget(order.Key)))
    {
        Align = Alignment.Centre,
        LineGap = Gap,
        Padding = new Edges(Gap),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
    };
}
