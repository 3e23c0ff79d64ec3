using Engine.Reactive;

namespace Velmora.Boosts;

/// <summary>All boosts that act on one parameter of one owner.</summary>
public sealed class Boost : IHasLifetime
{
    readonly List<BoostData> list = [];
    readonly Signal version = new();

    /// <summary>A parameter on which nothing acts yet.</summary>
    public Boost(Lifetime lifetime, BoostOutputType outputType, Boost? shared = null)
    {
        Shared = shared;
        Lifetime = lifetime;
        OutputType = outputType;
        Primary = new BoostValue(this);
    }

    /// <inheritdoc/>
    public Lifetime Lifetime { get; }

    /// <summary>How the value reads.</summary>
    public BoostOutputType OutputType { get; }

    /// <summary>What all boosts make together.</summary>
    public BoostValue Primary { get; }

    /// <summary>The same parameter of a wider owner, whose boosts count here too.</summary>
    internal Boost? Shared { get; }

    /// <summary>The boosts in the order in which they came. Whoever reads the list hears of changes to it.</summary>
    internal List<BoostData> List
    {
        get
        {
            version.Track();
            return list;
        }
    }

    /// <summary>Lets a boost act until the lifetime ends.</summary>
    public void Register(Lifetime lifetime, BoostData data)
    {
        if (lifetime.IsDisposed)
            return;
        lifetime.Register(new Registration(this, data));
        list.Add(data);
        version.Invalidate();
    }

    /// <summary>What only some of the boosts make together.</summary>
    public BoostValue CreateFilteredValue(Predicate<BoostInfo> filter) => new(this, filter);

    // Each enemy brings a dozen, so this is smaller than two closures.
    sealed class Registration(Boost boost, BoostData data) : IDisposable
    {
        public void Dispose()
        {
            boost.list.Remove(data);
            boost.version.Invalidate();
        }
    }
}
