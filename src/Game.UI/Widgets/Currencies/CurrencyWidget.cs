/*
 * Shows the player's balance of a currency as a counter and opens its info on a tap. BuildRow puts
 * several counters side by side for a header. The amount comes through CurrencyFlights, so it
 * rises as flying currency lands.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.UI.Flows;
using Game.UI.Views.Currencies;
using Velmora.Numerics;

namespace Game.UI.Widgets.Currencies;

/// <summary>What the player has of a currency.</summary>
public sealed class CurrencyWidget(string currencyKey) : StatefulWidget
{
    public string CurrencyKey => currencyKey;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Currencies.Currency;

    /// <summary>Currencies at the right end of a header.</summary>
    public static Widget BuildRow(params IEnumerable<string> currencyKeys) =>
        new RowWidget(currencyKeys.Select(static key => new CurrencyWidget(key))) { Align = Alignment.End, Fills = true };
}

sealed class CurrencyState : ViewState<CurrencyWidget>, ICurrencyState
{
    [Inject] readonly CurrencyFlights flights;
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.ViewReference;

    public string CurrencyKey => Widget.CurrencyKey;

    /// <summary>
    /// Leaves out what is still in the air: with 100 owned and 30 flying, 70 goes to display. A
    /// result of 0 or less shows as 0.
    /// </summary>
    public BigDouble Amount => flights.AmountToShow(CurrencyKey);

    public void OpenInfo() => world.InitiateFlow(new OpenCurrencyInfoFlow(CurrencyKey));
}
