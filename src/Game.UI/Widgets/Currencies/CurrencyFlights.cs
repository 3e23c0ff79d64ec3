using Engine.Hosting;
using Engine.Reactive;
using Game.Domain.Currencies;
using Velmora.Numerics;
using Velmora.UI.CurrencyFly;

namespace Game.UI.Widgets.Currencies;

/// <summary>Lets currencies fly from the cards of a reward to their counters, which count them as they land.</summary>
public sealed class CurrencyFlights
{
    readonly Dictionary<string, Air> air = [];
    readonly CurrenciesModel currencies;
    readonly GameHost host;

    public CurrencyFlights(CurrenciesModel currencies, GameHost host)
    {
        (this.currencies, this.host) = (currencies, host);
        CurrencyFlyAnimation.CreateDelayedVisualization = (key, amount) => new Share(Above(key), amount);
    }

    /// <summary>What the player has of a currency, without what is still in the air.</summary>
    public BigDouble AmountToShow(string currencyKey)
    {
        var currency = currencies.Get(currencyKey);
        var landed = currency.Amount - Above(currencyKey).Amount.Value;
        return landed > 0 ? currency.Show(landed) : 0;
    }

    /// <summary>Whatever the action gives the player flies, if its counter can be seen.</summary>
    public void Follow(Action give)
    {
        var before = currencies.Values.Select(static currency => (currency, Amount: (BigDouble)currency.Amount)).ToArray();
        give();
        foreach (var (currency, amount) in before)
            if (currency.Amount > amount)
                Fly(currency.Key, currency.Amount - amount);
    }

    void Fly(string currencyKey, BigDouble amount)
    {
        var (card, counter) = (new CurrencyFlySourceId("drop", currencyKey), new CurrencyFlyDestinationId("counter", currencyKey));
        if (CurrencyFlyAnimation.IsSourceKnown(card) && CurrencyFlyAnimation.GetDestinations(counter).Count > 0)
            CurrencyFlyAnimation.CreatePlayer(card, counter, currencyKey, amount, new CurrencyFlyAnimation.Simple(host.Assets)).PlayAndForget();
    }

    Air Above(string currencyKey)
    {
        if (!air.TryGetValue(currencyKey, out var above))
            air[currencyKey] = above = new();
        return above;
    }

    /// <summary>All of a currency that has not landed yet.</summary>
    sealed class Air
    {
        public Atom<BigDouble> Amount { get; } = new(0);
        public int Particles { get; set; }
    }

    sealed class Share : IDisposable
    {
        readonly Air air;
        readonly BigDouble amount;

        public Share(Air air, BigDouble amount)
        {
            (this.air, this.amount) = (air, amount);
            air.Particles++;
            air.Amount.Value += amount;
        }

        // After the last particle the amount is set to 0, because adding and subtracting fractions leaves a small rest.
        public void Dispose() => air.Amount.Value = --air.Particles == 0 ? 0 : air.Amount.Value - amount;
    }
}
