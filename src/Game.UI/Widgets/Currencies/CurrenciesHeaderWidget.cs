namespace Game.UI.Widgets.Currencies;

/// <summary>The main currencies at the right end of a screen's header.</summary>
public sealed class CurrenciesHeaderWidget : StatefulWidget;

sealed class CurrenciesHeaderState : HigherOrderState<CurrenciesHeaderWidget>
{
    protected override Widget Build(BuildContext context) =>
        CurrencyWidget.BuildRow(CoreConstants.Currencies.BUCKS, CoreConstants.Currencies.BOOSTERS, CoreConstants.Currencies.GEMS);
}
