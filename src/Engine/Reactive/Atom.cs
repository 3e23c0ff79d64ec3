namespace Engine.Reactive;

/// <summary>A value that can be set. Whatever read it follows.</summary>
public sealed class Atom<T>(T value, Lifetime? lifetime = null) : Signal
{
    readonly Lifetime lifetime = lifetime ?? Lifetime.Eternal;
    T value = value;

    /// <summary>The value now. Setting an equal one tells nobody; <see cref="Signal.Invalidate"/> tells the readers even without a change.</summary>
    public T Value
    {
        get
        {
            ThrowIfOver();
            Track();
            return value;
        }
        set
        {
            ThrowIfOver();
            if (EqualityComparer<T>.Default.Equals(this.value, value))
                return;
            this.value = value;
            Invalidate();
        }
    }

    /// <inheritdoc/>
    public override string ToString() => $"Atom of {typeof(T).Name}";

    void ThrowIfOver()
    {
        if (lifetime.IsOver)
            throw new ObjectDisposedException(ToString(), "The value was used after its lifetime had ended.");
    }
}
