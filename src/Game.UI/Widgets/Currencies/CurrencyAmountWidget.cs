/*
 * Shows an amount given by the caller, whatever the player owns, and opens the currency's info on
 * a tap. It serves the same ICurrencyState as CurrencyState, which shows the player's balance
 * instead.
 */
using Engine.Ecs;
using Game.Domain.Currencies;
using Game.UI.Flows;
using Game.UI.Views.Currencies;
using Velmora.Numerics;

namespace Game.UI.Widgets.Currencies;

/// <summary>A fixed amount of a currency, as in a reward.</summary>
public sealed class CurrencyAmountWidget(string currencyKey, BigDouble amount) : StatefulWidget
{
    public string CurrencyKey => currencyKey;

    public BigDouble Amount => amount;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Currencies.CurrencyAmount;
}

sealed class CurrencyAmountState : ViewState<CurrencyAmountWidget>, ICurrencyState
{
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.ViewReference;

    public string CurrencyKey => Widget.CurrencyKey;

    /// <summary>
    /// The model only converts the amount for display, so this can differ from Widget.Amount.
    /// </summary>
    public BigDouble Amount => currencies.Get(CurrencyKey).Show(Widget.Amount);

    public void OpenInfo() => world.InitiateFlow(new OpenCurrencyInfoFlow(CurrencyKey));
}
