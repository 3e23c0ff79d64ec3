/*
 * Shows an ad offer for an amount of one currency. The view reads its variables from the state
 * through bindings and passes the "open" event back to the state's Open.
 */
using Velmora.Numerics;

namespace Game.UI.Views.AdOffers;

public interface IAdOfferRandomCurrencyState
{
    BigDouble Amount { get; }

    int ShowTime { get; }

    bool IsAvailable { get; }

    string CurrencyKey { get; }

    void Open();
}

public sealed class AdOfferRandomCurrencyView : AutoView<IAdOfferRandomCurrencyState>
{
    /// <summary>
    /// ShowTime is a whole number, so the comparison holds from 0 down: 1 &lt; 0.6 is false, 0 &lt;
    /// 0.6 is true.
    /// </summary>
    const float ON_END_TIMER_THRESHOLD = 0.6f;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("is_available", () => State.IsAvailable, true),
        this.Variable("amount", () => State.Amount, 24000),
        this.Variable("currency_key", () => State.CurrencyKey, "Bucks"),
        this.Variable("show_time", () => State.ShowTime, 107),
        this.Variable("toggle_end_animation", () => State.ShowTime < ON_END_TIMER_THRESHOLD),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open", () => State.Open())];
}
