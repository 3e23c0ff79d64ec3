/*
 * Shows information about one currency, known by its key, and passes the continue event to the
 * state's Continue.
 */
namespace Game.UI.Views.Currencies;

public interface ICurrencyInfoState
{
    string CurrencyKey { get; }

    void Continue();
}

public sealed class CurrencyInfoView : AutoView<ICurrencyInfoState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("currency_key", () => State.CurrencyKey, "Bucks")];

    protected override AutoViewEventBinding[] Events => [this.Event("continue", () => State.Continue())];
}
