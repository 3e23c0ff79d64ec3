/*
 * Keeps one CurrencyModel for each currency definition, backed by the saved entries, and publishes
 * values of each to the formula contexts.
 */
using Velmora.ExpressionParser;

namespace Game.Domain.Currencies;

public sealed class CurrenciesModel : KeyedSingleInstanceModel<CurrencyDef, CurrencyData, CurrencyModel>
{
    public CurrenciesModel(
        Lifetime lifetime, LookupCollection<CurrencyDef> defs, GameData gameData,
        AppSharedNumberFormulaContext numberFormulas, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Currencies.Lookup)
    {
        // The name is built from the key, so renaming a currency breaks formulas that use it. The
        // lambda reads Gpm when asked, not now.
        ProcessEach(lifetime, currency => numberFormulas.RegisterVariable($"{currency.Key}_gpm", () => currency.Gpm));
        ProcessEach(lifetime, currency => formulas.RegisterVariable($"{currency.Key}_collected_once", () => currency.CollectedOnce ? 1 : 0));
    }

    /// <summary>A reward's amount as screens show it. Rewards that are no currency keep theirs.</summary>
    public BigDouble Show(string key, BigDouble amount) => TryGet(key, out var currency) ? currency.Show(amount) : amount;
}
