using System.Collections;

namespace Engine.Scenes;

/// <summary>The live components of one kind, kept up to date by the scene tree. Drawing, physics and sound follow these lists.</summary>
public sealed class LiveComponents<T> : LiveComponents, IReadOnlyList<T> where T : class
{
    // Room for a battle.
    const int UsualCount = 512;

    readonly List<T> items = new(UsualCount);

    /// <summary>A component became live.</summary>
    public event Action<T>? Added;

    /// <summary>A component stopped being live.</summary>
    public event Action<T>? Removed;

    /// <inheritdoc/>
    public int Count => items.Count;

    /// <inheritdoc/>
    public T this[int index] => items[index];

    /// <summary>Walks the components in the order in which they became live, without allocating.</summary>
    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    internal void CopyTo(List<T> copy)
    {
        copy.EnsureCapacity(items.Capacity); // grows only when the list does
        copy.AddRange(items);
    }

    internal override bool Holds(Component component) => component is T;

    internal override void Add(Component component)
    {
        var item = (T)(object)component;
        items.Add(item);
        Added?.Invoke(item);
    }

    internal override void Remove(Component component)
    {
        var item = (T)(object)component;
        items.RemoveAt(items.LastIndexOf(item)); // what came last usually goes first
        Removed?.Invoke(item);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}

/// <summary>What the scene tree needs of such a list, whatever its kind.</summary>
public abstract class LiveComponents
{
    internal abstract bool Holds(Component component);

    internal abstract void Add(Component component);

    internal abstract void Remove(Component component);
}
