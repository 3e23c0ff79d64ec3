using System.Runtime.CompilerServices;

namespace Engine.Widgets;

/// <summary>Tells a widget from its siblings of the same type, so that its state follows it when the list around it changes.</summary>
public class Key
{
    readonly object? thing;

    private protected Key() { }

    Key(object thing) => this.thing = thing;

    /// <summary>A key that equals every other one of the same text.</summary>
    public static Key Of(string text) => new(text);

    /// <summary>A key that equals every other one of the very same object.</summary>
    public static Key Of(object thing) => new(thing);

    /// <inheritdoc/>
    public sealed override bool Equals(object? other) =>
        ReferenceEquals(this, other) || thing != null && other is Key key && (thing is string ? thing.Equals(key.thing) : thing == key.thing);

    /// <inheritdoc/>
    public sealed override int GetHashCode() => thing is string ? thing.GetHashCode() : RuntimeHelpers.GetHashCode(thing ?? this);

    /// <inheritdoc/>
    public override string ToString() => $"key '{thing}'";

    // A state with this key came to life.
    internal virtual void Add(State state) { }

    // A state with this key ended.
    internal virtual void Remove(State state) { }
}
