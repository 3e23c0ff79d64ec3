namespace Engine.Reactive;

/// <summary>A value that follows from others. It is computed when it is read, and again only after something that it read has really changed.</summary>
public sealed class Computed<T>(Lifetime lifetime, Func<T> compute) : Computation(lifetime)
{
    T value = default!;
    int version;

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
    public override string ToString() => $"Value of {CodePlace.Of(compute)}";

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

    private protected override void RunCode()
    {
        var next = compute();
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
            // The computation changed something that it had read itself: its reader has to come back as well.
            if (Freshness is Freshness.Doubtful or Freshness.Stale)
                Current?.Doubt(Freshness.Doubtful);
        }
    }
}
