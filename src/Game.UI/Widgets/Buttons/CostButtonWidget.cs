using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.Currencies;
using Game.UI.Views.Buttons;
using Game.UI.Widgets.Currencies;
using Velmora.Numerics;

namespace Game.UI.Widgets.Buttons;

/// <summary>A button that shows what it costs beside what the player has.</summary>
public sealed class CostButtonWidget(string buttonKey, IReadOnlyDictionary<string, BigDouble> costs) : StatefulWidget
{
    public string ButtonKey => buttonKey;

    /// <summary>Amounts by currency, shown in this order.</summary>
    public IReadOnlyDictionary<string, BigDouble> Costs => costs;

    /// <summary>The currency that counts as the button's own price: the first one, unless another is named.</summary>
    public string? PrimaryCurrency { get; init; }

    public bool Interactable { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.CostButton;

    public WidgetViewReference CostCurrencyViewReference { get; init; } = UiConstants.Views.Currencies.CurrencyCost;

    public Action? OnBuy { get; init; }

    /// <summary>Hears every repetition while the button is held down.</summary>
    public Action? OnHold { get; init; }

    public Action? OnRelease { get; init; }

    /// <summary>How many costs stand in a line.</summary>
    public int CostsAxisCount { get; init; } = 2;
}

sealed class CostButtonState : ViewState<CostButtonWidget>, ICostButtonState
{
    const float Gap = 24;

    [Inject] readonly CurrenciesModel currencies;

    readonly Computed<KeyValuePair<string, BigDouble>> primaryPrice;
    readonly ChildState extraCosts;

    public CostButtonState()
    {
        primaryPrice = new(StateLifetime, FindPrimaryPrice);
        extraCosts = CreateChild(BuildCosts);
    }

    public override WidgetViewReference View => Widget.ViewReference;

    public bool Interactable => Widget.Interactable;

    public string ButtonKey => Widget.ButtonKey;

    public string PrimaryCurrencyKey => primaryPrice.Value.Key;

    public BigDouble PrimaryCurrencyAmount => currencies.Get(PrimaryCurrencyKey).ShownAmount;

    public BigDouble PrimaryCostAmount => primaryPrice.Value.Value;

    public IState ExtraCostsState => extraCosts;

    public bool CanHold => Widget.OnHold != null;

    public void Buy() => Widget.OnBuy?.Invoke();

    public void Hold() => Widget.OnHold?.Invoke();

    public void Release() => Widget.OnRelease?.Invoke();

    // A button that costs nothing shows a price of 0 boosters.
    KeyValuePair<string, BigDouble> FindPrimaryPrice()
    {
        foreach (var cost in Widget.Costs)
            if (string.IsNullOrEmpty(Widget.PrimaryCurrency) || cost.Key == Widget.PrimaryCurrency)
                return cost;
        return new(CoreConstants.Currencies.BOOSTERS, 0);
    }

    Widget? BuildCosts() => Widget.Costs.Count == 0 ? null : new GridFlow(Widget.Costs.Select(cost =>
        new CurrencyCostWidget(cost.Key, cost.Value) { ViewReference = Widget.CostCurrencyViewReference }))
    {
        MaxPerLine = Widget.CostsAxisCount,
        Align = Alignment.Centre,
        VerticalAlign = Alignment.Centre,
        Gap = Gap,
        Fills = true,
    };
}
