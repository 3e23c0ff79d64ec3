namespace Engine.Reactive;

/// <summary>A value that follows from others. It is computed when it is read, and again only after something that it read has really changed.</summary>
public class Computed<T> : Computation
{
    readonly Func<T>? compute;
    T value = default!;
    int version;

    /// <summary>A value that a function computes.</summary>
    public Computed(Lifetime lifetime, Func<T> compute) : base(lifetime) => this.compute = compute;

    /// <summary>A value that a class of its own computes, where a function for each would be too much.</summary>
    protected Computed(Lifetime lifetime) : base(lifetime) { }

    /// <summary>The value now. An exception of the computation gets here, and the next read tries again.</summary>
    public T Value
    {
        get
        {
            if (Freshness != Freshness.Fresh)
                return ReadAnew();
            RecordRead();
            return value;
        }
    }

    internal override int Version => version;

    /// <summary>Has the value computed again at the next read, even if nothing changed that it read.</summary>
    public void Invalidate() => Doubt(Freshness.Stale);

    /// <summary>Drops the value and stops following what it read. The next read begins anew.</summary>
    public void Deactivate()
    {
        Unfollow();
        value = default!;
        HasResult = false;
        Invalidate();
    }

    /// <inheritdoc/>
    public override string ToString() => compute == null ? GetType().Name : $"Value of {CodePlace.Of(compute)}";

    internal override bool HasChangedSince(int version)
    {
        if (Freshness != Freshness.Fresh)
            try
            {
                Refresh();
            }
            catch
            {
                return true; // whoever reads the value meets the exception there
            }
        return this.version != version || Freshness != Freshness.Fresh;
    }

    /// <summary>Computes the value anew.</summary>
    protected virtual T Compute() => compute!();

    private protected sealed override void RunCode()
    {
        var next = Compute();
        if (HasResult && EqualityComparer<T>.Default.Equals(value, next))
            return;
        value = next;
        version++;
    }

    T ReadAnew()
    {
        try
        {
            Refresh();
            return value;
        }
        finally
        {
            RecordRead();
            // The computation changed something that it had read itself: its reader has to read it again as well.
            if (Freshness is Freshness.Doubtful or Freshness.Stale)
                Current?.Doubt(Freshness.Doubtful);
        }
    }
}
