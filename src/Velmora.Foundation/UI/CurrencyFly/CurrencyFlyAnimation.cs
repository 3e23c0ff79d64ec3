using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Velmora.Numerics;

namespace Velmora.UI.CurrencyFly;

/// <summary>Lets a currency fly from where it was won to where it is counted. Views say by keys where that is.</summary>
public static partial class CurrencyFlyAnimation
{
    /// <summary>The second key of places that name none.</summary>
    public const string SharedKey = "shared";

    static readonly KeyedRegistry<CurrencyFlySourceId, Element> Sources = new();
    static readonly KeyedRegistry<CurrencyFlyDestinationId, Element> Destinations = new();

    // Often the reward is gone from the screen before it begins to fly.
    static readonly Dictionary<CurrencyFlySourceId, CurrencyFlySourceInfo> LastSources = [];

    /// <summary>Holds a share of a currency back where it is counted, until the result is disposed at its arrival. At first nothing is held back.</summary>
    public static Func<string, BigDouble, IDisposable> CreateDelayedVisualization { get; set; } = static (_, _) => EmptyDelayedVisualization.Instance;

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

    /// <summary>All places to start from, in the order in which they came.</summary>
    public static IReadOnlyList<Element> GetSources(CurrencyFlySourceId sourceId) => Sources[sourceId];

    /// <summary>Whether there is a place to start from, or was one.</summary>
    public static bool IsSourceKnown(CurrencyFlySourceId sourceId) => GetSources(sourceId).Count > 0 || LastSources.ContainsKey(sourceId);

    /// <summary>All places to fly to, in the order in which they came.</summary>
    public static IReadOnlyList<Element> GetDestinations(CurrencyFlyDestinationId destinationId) => Destinations[destinationId];

    /// <summary>Forgets all places, when a game has ended.</summary>
    public static void Clear()
    {
        Sources.Clear();
        Destinations.Clear();
        LastSources.Clear();
        CreateDelayedVisualization = static (_, _) => EmptyDelayedVisualization.Instance;
    }

    /// <summary>Makes a player ready for one flight. Each particle carries a share of the amount. Without a place to fly to, the player stays as it is.</summary>
    public static TPlayer CreatePlayer<TPlayer>(
        CurrencyFlySourceId sourceId, CurrencyFlyDestinationId destinationId, string currencyKey, BigDouble currencyAmount, TPlayer player, int maxParticles = 10)
        where TPlayer : ICurrencyFlyAnimationPlayer
    {
        ArgumentNullException.ThrowIfNull(currencyKey);
        if (currencyAmount < BigDouble.Zero)
            throw new ArgumentOutOfRangeException(nameof(currencyAmount), currencyAmount, "A currency that flies is not negative");
        ArgumentOutOfRangeException.ThrowIfNegative(maxParticles);
        if (GetDestinations(destinationId) is not [.., var destination])
        {
            Log.Error($"No destination found for CurrencyFlyAnimation: destinationId = {destinationId}");
            return player;
        }
        var source = FindSource(sourceId);
        IDisposable[] carried = [.. Share(currencyAmount, maxParticles).Select(amount => CreateDelayedVisualization(currencyKey, amount))];
        (player.ParticleCount, player.Source, player.Destination) = (carried.Length, source, destination);
        (player.CurrencyKey, player.DelayedVisualizations) = (currencyKey, carried);
        player.Setup();
        return player;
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
        if (GetSources(id) is [.., var source])
            return CurrencyFlySourceInfo.Of(source);
        if (LastSources.TryGetValue(id, out var last))
            return last;
        Log.Error($"No source found for CurrencyFlyAnimation: sourceId = {id}");
        return new CurrencyFlySourceInfo(Vector2.Zero, new Vector2(100));
    }

    sealed class EmptyDelayedVisualization : IDisposable
    {
        public static readonly EmptyDelayedVisualization Instance = new();

        public void Dispose() { }
    }
}
