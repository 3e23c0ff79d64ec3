/*
 * Shows a cost beside the player's current amount of the same currency. The cost comes from the
 * widget and the amount from CurrenciesModel. The width is written from outside the state and read
 * back by the layout.
 */
using Engine.Reactive;
using Game.Domain.Currencies;
using Game.UI.Views.Currencies;
using Velmora.Numerics;

namespace Game.UI.Widgets.Currencies;

/// <summary>What something costs of a currency, beside what the player has.</summary>
public sealed class CurrencyCostWidget(string currencyKey, BigDouble cost) : StatefulWidget
{
    public string CurrencyKey => currencyKey;

    public BigDouble Cost => cost;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Currencies.CurrencyCost;
}

sealed class CurrencyCostState : ViewState<CurrencyCostWidget>, ICurrencyCostState
{
    [Inject] readonly CurrenciesModel currencies;

    /// <summary>
    /// Stays 0 until PreferredWidth is set; as an Atom, it lets a later change reach the layout.
    /// </summary>
    readonly Atom<float> preferredWidth = new(0);

    public override WidgetViewReference View => Widget.ViewReference;

    public string CurrencyKey => Widget.CurrencyKey;

    public BigDouble CurrentValue => currencies.Get(CurrencyKey).ShownAmount;

    public BigDouble CostValue => Widget.Cost;

    public float PreferredWidth
    {
        get => preferredWidth.Value;
        set => preferredWidth.Value = value;
    }

    /// <summary>
    /// Width comes from PreferredWidth alone; only the height is taken from the base size.
    /// </summary>
    protected override WidgetSize CalculateSize() => WidgetSize.Fixed(PreferredWidth, base.CalculateSize().MaxHeight);
}
