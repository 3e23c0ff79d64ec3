using Engine.Reactive;

namespace Velmora.Boosts;

/// <summary>All boosts that act on one parameter of one owner.</summary>
public sealed class Boost : Signal, IHasLifetime
{
    readonly List<BoostData> list = [];

    /// <summary>A parameter on which nothing acts yet.</summary>
    public Boost(Lifetime lifetime, BoostOutputType outputType, Boost? shared = null)
    {
        Shared = shared;
        Lifetime = lifetime;
        OutputType = outputType;
    }

    /// <inheritdoc/>
    public Lifetime Lifetime { get; }

    /// <summary>How the value reads.</summary>
    public BoostOutputType OutputType { get; }

    /// <summary>What all boosts make together.</summary>
    public BoostValue Primary => field ??= new BoostValue(this);

    /// <summary>The same parameter of a wider owner, whose boosts count here too.</summary>
    internal Boost? Shared { get; }

    /// <summary>Whether nothing acts on the parameter now.</summary>
    internal bool IsEmpty => list.Count == 0;

    /// <summary>The boosts in the order in which they came. Whatever reads the list runs again when it changes.</summary>
    internal List<BoostData> List
    {
        get
        {
            Track();
            return list;
        }
    }

    /// <summary>Lets a boost act until the lifetime ends.</summary>
    public void Register(Lifetime lifetime, BoostData data)
    {
        if (lifetime.IsDisposed)
            return;
        // What lasts as long as the parameter itself never has to be taken out.
        if (lifetime != Lifetime)
            lifetime.Register(new Registration(this, data));
        list.Add(data);
        Invalidate();
    }

    /// <summary>What only some of the boosts make together.</summary>
    public BoostValue CreateFilteredValue(Predicate<BoostInfo> filter) => new(this, filter);

    // Each buff registers several boosts, and this takes less memory than two closures.
    sealed class Registration(Boost boost, BoostData data) : IDisposable
    {
        public void Dispose()
        {
            boost.list.Remove(data);
            boost.Invalidate();
        }
    }
}
