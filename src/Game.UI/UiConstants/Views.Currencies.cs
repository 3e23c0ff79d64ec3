/*
 * Lists the addresses of the widgets that show a currency, a cost or an amount, as static fields
 * filled once through Make. The fields share one type, so taking the wrong variant still compiles
 * and only shows up as a different view on screen.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Currencies
        {
            public static readonly WidgetViewReference Currency = Make("ui/Currencies/Currency");
            /// <summary>
            /// The cost variants differ in their address suffix alone; no size or colour is set
            /// here.
            /// </summary>
            public static readonly WidgetViewReference CurrencyCost = Make("ui/Currencies/Currency Cost");
            public static readonly WidgetViewReference CurrencyCostVerticalBig = Make("ui/Currencies/Currency Cost Vertical Big");
            public static readonly WidgetViewReference CurrencyCostBig = Make("ui/Currencies/Currency Cost Big");
            public static readonly WidgetViewReference CurrencyCostLight = Make("ui/Currencies/Currency Cost Light");
            public static readonly WidgetViewReference CurrencyAmount = Make("ui/Currencies/Currency Amount");
            public static readonly WidgetViewReference CurrencyTimeReward = Make("ui/Currencies/Currency Time Reward");
            public static readonly WidgetViewReference CurrencyInfo = Make("ui/Currencies/Currency Info");
            public static readonly WidgetViewReference CurrencyBigger = Make("ui/Currencies/Currency Bigger");
        }
    }
}
