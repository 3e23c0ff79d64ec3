/*
 * Drives a button that buys something for a main currency and possibly extra costs. What the
 * player has and what it costs go out as two numbers that the view does not compare; whether the
 * button can be used comes from Interactable. Pressing reaches the state through the buy, hold and
 * release events, and the extra costs are rendered in a panel of their own.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Buttons;

public interface ICostButtonState
{
    bool Interactable { get; }

    string ButtonKey { get; }

    string PrimaryCurrencyKey { get; }

    /// <summary>What the player has of that currency.</summary>
    BigDouble PrimaryCurrencyAmount { get; }

    BigDouble PrimaryCostAmount { get; }

    IState ExtraCostsState { get; }

    /// <summary>Whether the button does more while it is held down.</summary>
    bool CanHold { get; }

    void Buy();

    void Hold();

    void Release();
}

public sealed class CostButtonView : AutoView<ICostButtonState>
{
    [ViewPart] readonly ViewPanel extraCostsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("interactable", () => State.Interactable, true),
        this.Variable("button_key", () => State.ButtonKey, "POPUP_BTN_CONTINUE"),
        this.Variable("primary_currency_key", () => State.PrimaryCurrencyKey, "Boosters"),
        this.Variable("primary_currency_amount", () => State.PrimaryCurrencyAmount, 9999),
        this.Variable("primary_cost_amount", () => State.PrimaryCostAmount, 9999),
        this.Variable("can_hold", () => State.CanHold),
    ];

    /// <summary>
    /// The hold and release events are bound whatever CanHold says, since that flag goes out as a
    /// variable and does not filter them.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("buy", () => State.Buy()),
        this.Event("hold", () => State.Hold()),
        this.Event("release", () => State.Release()),
    ];

    protected override void Render()
    {
        base.Render();
        extraCostsPanel.Render(State.ExtraCostsState);
    }
}
