using Engine.Reactive;

namespace Engine.ViewBinding;

/// <summary>A named value that a view file can use.</summary>
public abstract class ViewVariable
{
    /// <summary>What view files call it.</summary>
    public string Name { get; set; } = "";

    /// <summary>What offers it.</summary>
    public ViewContext? Owner { get; set; }

    /// <summary>The kind of value, as people read it.</summary>
    public abstract string TypeDisplayName { get; }

    /// <summary>Whether <see cref="AsNumber"/> can be asked for.</summary>
    public virtual bool IsNumber => false;

    /// <summary>The value as a plain number, for comparisons with other kinds of numbers.</summary>
    public virtual double AsNumber => throw new InvalidOperationException($"'{Name}' is a {TypeDisplayName}, no number");

    /// <summary>Writes the value as players read it.</summary>
    public abstract void AppendValueTo(TextBuilder text);

    /// <summary>Writes the value in a given format. A kind that has only one form ignores it.</summary>
    public virtual void AppendValueTo(TextBuilder text, ReadOnlySpan<char> format) => AppendValueTo(text);

    /// <summary>Below zero if this value is the smaller one, above if it is the greater one.</summary>
    public virtual int CompareTo(ViewVariable other) => AsNumber.CompareTo(other.AsNumber);

    internal abstract Type ValueType { get; }

    internal abstract void ReadFallback(string text);
}

/// <summary>A named value of one kind.</summary>
public abstract class ViewVariable<T> : ViewVariable
{
    readonly Signal changed = new();

    /// <summary>The value now.</summary>
    public T Value
    {
        get
        {
            changed.Track();
            return Source == null ? Fallback : Source.Value;
        }
    }

    /// <summary>Where the value comes from, if anywhere.</summary>
    public Computed<T>? Source
    {
        get;
        set
        {
            field = value;
            changed.Invalidate();
        }
    }

    /// <summary>The value while there is no source.</summary>
    public T Fallback
    {
        get;
        set
        {
            field = value;
            changed.Invalidate();
        }
    } = default!;

    /// <inheritdoc/>
    public override int CompareTo(ViewVariable other) =>
        other is ViewVariable<T> same ? Comparer<T>.Default.Compare(Value, same.Value) : base.CompareTo(other);

    internal override Type ValueType => typeof(T);

    internal override void ReadFallback(string text) => Fallback = ValueReader.For<T>()(text);
}
