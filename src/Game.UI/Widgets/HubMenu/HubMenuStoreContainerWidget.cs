/*
 * Joins the currencies header and the store menu on one page. The state only creates these two
 * children for the view to place; it reads no model and handles no input itself.
 */
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Store;

namespace Game.UI.Widgets.HubMenu;

/// <summary>What the player owns, above everything that the store has.</summary>
public sealed class HubMenuStoreContainerWidget : StatefulWidget;

sealed class HubMenuStoreContainerState : ViewState<HubMenuStoreContainerWidget>, IHubMenuStoreContainerState
{
    public HubMenuStoreContainerState()
    {
        ContentState = CreateChild(static () => new StoreMenuWidget());
        HeaderState = CreateChild(static () => new CurrenciesHeaderWidget());
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuStoreContainer;

    public IState ContentState { get; }

    public IState HeaderState { get; }
}
