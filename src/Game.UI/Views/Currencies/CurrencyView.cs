/*
 * Shows one currency with the amount of it, passed on as an unformatted BigDouble, and lets the
 * state open more information on the open_info event.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Currencies;

public interface ICurrencyState
{
    string CurrencyKey { get; }

    BigDouble Amount { get; }

    void OpenInfo();
}

public sealed class CurrencyView : AutoView<ICurrencyState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("currency_key", () => State.CurrencyKey, "Bucks"),
        this.Variable("amount", () => State.Amount, 9999999999999999),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_info", () => State.OpenInfo())];
}
