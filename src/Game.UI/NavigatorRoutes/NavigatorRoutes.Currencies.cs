using Engine.Widgets.Routes;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Popups;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>Ends as soon as the popup is there; the game need not wait for its reader.</summary>
    public static Task PushCurrencyInfoPopupAndWait(this NavigatorState navigator, string currencyKey) =>
        PushPopup(navigator, "currency_popup_info", close => new PopupWidget("POPUP_CURRENCY_INFO")
        {
            Content = new CurrencyInfoWidget(currencyKey) { OnClose = close },
            OnClose = close,
        }).PushTask;
}
