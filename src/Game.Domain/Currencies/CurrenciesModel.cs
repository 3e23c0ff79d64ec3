using Velmora.ExpressionParser;

namespace Game.Domain.Currencies;

public sealed class CurrenciesModel : KeyedSingleInstanceModel<CurrencyDef, CurrencyData, CurrencyModel>
{
    public CurrenciesModel(
        Lifetime lifetime, LookupCollection<CurrencyDef> defs, GameData gameData,
        AppSharedNumberFormulaContext numberFormulas, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Currencies.Lookup)
    {
        // Formulas remember what they did not find, so the names are there before a new game has its records.
        foreach (var (key, _) in defs)
        {
            numberFormulas.RegisterVariable($"{key}_gpm", () => TryGet(key, out var currency) ? currency.Gpm : 0);
            formulas.RegisterVariable($"{key}_collected_once", () => TryGet(key, out var currency) && currency.CollectedOnce ? 1 : 0);
        }
    }
}
