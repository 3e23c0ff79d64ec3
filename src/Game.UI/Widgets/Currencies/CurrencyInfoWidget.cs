using Game.UI.Views.Currencies;

namespace Game.UI.Widgets.Currencies;

/// <summary>Tells what a currency is for and where it comes from.</summary>
public sealed class CurrencyInfoWidget(string currencyKey) : StatefulWidget
{
    public string CurrencyKey => currencyKey;

    public Action? OnClose { get; init; }
}

sealed class CurrencyInfoState : ViewState<CurrencyInfoWidget>, ICurrencyInfoState
{
    public override WidgetViewReference View => UiConstants.Views.Currencies.CurrencyInfo;

    public string CurrencyKey => Widget.CurrencyKey;

    public void Continue() => Widget.OnClose?.Invoke();
}
