using Velmora.ExpressionParser;
using Velmora.UserData;

namespace Game.Domain.Currencies;

/// <summary>What things cost: amounts by currency.</summary>
public static class Prices
{
    /// <summary>What a price of a table comes to now. Currencies of which nothing is needed are left out.</summary>
    public static Dictionary<string, BigDouble> Calc(this Dictionary<string, FormulaBigDouble> formulas, FormulaContext<BigDouble> ctx)
    {
        var price = new Dictionary<string, BigDouble>();
        foreach (var (currencyKey, formula) in formulas)
            if (formula.Calc(ctx) is var amount && amount > 0)
                price.Add(currencyKey, amount);
        return price;
    }

    /// <summary>Finds the first currency of which the player has too little to pay a price, once or more often.</summary>
    public static bool TryFindShortage(this CurrenciesModel currencies, Dictionary<string, BigDouble> price, out string currencyKey, int times = 1)
    {
        foreach (var (key, amount) in price)
            if (!currencies.TryGet(key, out var currency) || !currency.IsEnough(amount * times))
            {
                currencyKey = key;
                return true;
            }
        currencyKey = "";
        return false;
    }

    /// <summary>Whether the player could pay a price so many times.</summary>
    public static bool CanPay(this CurrenciesModel currencies, Dictionary<string, BigDouble> price, int times) =>
        !currencies.TryFindShortage(price, out _, times);

    /// <summary>Takes a price that the player has, and adds it to what was spent on the same thing before. Only commands may do that.</summary>
    public static void Pay(this CurrenciesModel currencies, Dictionary<string, BigDouble> price, UdDictValue<BigDouble>? spent = null)
    {
        foreach (var (key, amount) in price)
        {
            currencies.Get(key).Data.RemoveAmount(amount);
            if (spent != null)
                spent[key] = spent.AsDictionary().GetValueOrDefault(key) + amount;
        }
    }
}
