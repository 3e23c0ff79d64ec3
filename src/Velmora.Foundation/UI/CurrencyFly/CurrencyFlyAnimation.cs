using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Engine.ViewBinding;
using Velmora.Numerics;

namespace Velmora.UI.CurrencyFly;

/// <summary>Lets a currency fly from where it was won to where it is counted. Views say by keys where that is.</summary>
public static class CurrencyFlyAnimation
{
    static readonly KeyedRegistry<CurrencyFlySourceId, Element> Sources = new();
    static readonly KeyedRegistry<CurrencyFlyDestinationId, Element> Destinations = new();

    // Often the reward is gone from the screen before it begins to fly.
    static readonly Dictionary<CurrencyFlySourceId, CurrencyFlySourceInfo> LastSources = [];

    /// <summary>Holds a share of a currency back where it is counted, until the result is disposed at its arrival. Without it nothing is held back.</summary>
    public static Func<string, BigDouble, IDisposable>? CreateDelayedVisualization { get; set; }

    /// <summary>Adds a place to start from.</summary>
    public static void RegisterSource(CurrencyFlySourceId sourceId, Element source)
    {
        if (Sources.Add(sourceId, source))
            LastSources.Remove(sourceId);
    }

    /// <summary>Takes a place to start from away. The last one is remembered.</summary>
    public static void UnregisterSource(CurrencyFlySourceId sourceId, Element source)
    {
        if (Sources.Remove(sourceId, source) && Sources[sourceId].Count == 0)
            LastSources[sourceId] = CurrencyFlySourceInfo.Of(source);
    }

    /// <summary>Adds a place to fly to. The newest one counts.</summary>
    public static void RegisterDestination(CurrencyFlyDestinationId destinationId, Element destination) => Destinations.Add(destinationId, destination);

    /// <summary>Takes a place to fly to away.</summary>
    public static void UnregisterDestination(CurrencyFlyDestinationId destinationId, Element destination) => Destinations.Remove(destinationId, destination);

    /// <summary>Forgets all places, when a game has ended.</summary>
    public static void Clear()
    {
        Sources.Clear();
        Destinations.Clear();
        LastSources.Clear();
        CreateDelayedVisualization = null;
    }

    /// <summary>Prepares a flight, or gives nothing if there is nowhere to fly to. Each particle is a view of its own that carries a share of the amount.</summary>
    public static CurrencyFlyAnimationPlayer? CreatePlayer(
        CurrencyFlySourceId sourceId, CurrencyFlyDestinationId destinationId, string currencyKey, BigDouble currencyAmount, ViewAsset particle, int maxParticles = 10)
    {
        if (currencyAmount < BigDouble.Zero)
            throw new ArgumentOutOfRangeException(nameof(currencyAmount), currencyAmount, "A currency that flies is not negative");
        ArgumentOutOfRangeException.ThrowIfNegative(maxParticles);
        if (Destinations[destinationId] is not [.., var destination])
        {
            Log.Error($"No destination found for CurrencyFlyAnimation: destinationId = {destinationId}");
            return null;
        }
        var shares = Share(currencyAmount, maxParticles).Select(amount => CreateDelayedVisualization?.Invoke(currencyKey, amount));
        return new CurrencyFlyAnimationPlayer(FindSource(sourceId), destination, currencyKey, particle, [.. shares]);
    }

    // Whole shares; the first one takes what is left over.
    static BigDouble[] Share(BigDouble amount, int most)
    {
        var shares = new BigDouble[BigDouble.Min(amount, most).RoundToIntUnsafe()];
        if (shares.Length == 0)
            return shares;
        var share = BigDouble.Floor(amount / shares.Length);
        Array.Fill(shares, share);
        shares[0] += amount - share * shares.Length;
        return shares;
    }

    static CurrencyFlySourceInfo FindSource(CurrencyFlySourceId id)
    {
        if (Sources[id] is [.., var source])
            return CurrencyFlySourceInfo.Of(source);
        if (LastSources.TryGetValue(id, out var last))
            return last;
        Log.Error($"No source found for CurrencyFlyAnimation: sourceId = {id}");
        return new CurrencyFlySourceInfo(Vector2.Zero, new Vector2(100));
    }
}
