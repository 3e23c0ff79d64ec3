using System.Runtime.InteropServices;

namespace Engine.Ecs;

/// <summary>The entities that have certain components and lack others, oldest first.</summary>
/// <remarks>A filter changes only at a commit, so a walk may add, remove and dispose. What it disposed stays in the walk, with empty components.</remarks>
public sealed class Filter
{
    // With this much room hardly one of them has to grow in the middle of play.
    const int UsualEntities = 64;

    readonly ComponentStore[] with;
    readonly ComponentStore[] without;
    readonly List<Entity> entities = new(UsualEntities);
    readonly List<Entity> joining = new(UsualEntities);
    bool[] isMember = new bool[16 * UsualEntities];
    bool isChanging;

    internal Filter(World world, ComponentStore[] with, ComponentStore[] without)
    {
        World = world;
        this.with = with;
        this.without = without;
        foreach (var store in with.Concat(without))
            store.Filters.Add(this);
        foreach (var entity in with[0].OwnersAtCommit())
            Check(entity);
        Arrange();
    }

    /// <summary>The world of these entities.</summary>
    public World World { get; }

    /// <summary>How many entities there are.</summary>
    public int Count => entities.Count;

    /// <summary>Whether there is no such entity.</summary>
    public bool IsEmpty => entities.Count == 0;

    /// <summary>An entity by its place in the order.</summary>
    public Entity this[int index] => entities[index];

    /// <summary>The oldest entity; there must be one.</summary>
    public Entity First() => IsEmpty ? throw new InvalidOperationException($"World '{World.Name}' has no entity {this}") : entities[0];

    /// <summary>Whether the filter holds an entity.</summary>
    public bool Contains(Entity entity)
    {
        foreach (var store in with)
            if (!store.HadAtCommit(entity))
                return false;
        foreach (var store in without)
            if (store.HadAtCommit(entity))
                return false;
        return true;
    }

    /// <summary>Walks the entities without allocating.</summary>
    public List<Entity>.Enumerator GetEnumerator() => entities.GetEnumerator();

    /// <inheritdoc/>
    public override string ToString() =>
        string.Join(", ", with.Select(store => $"with {store}").Concat(without.Select(store => $"without {store}")));

    internal bool IsFor(ComponentStore[] with, ComponentStore[] without) =>
        this.with.ToHashSet().SetEquals(with) && this.without.ToHashSet().SetEquals(without);

    /// <summary>Notes whether an entity joins or leaves. Returns true if this is the first to do so, and the filter must be arranged.</summary>
    internal bool Check(Entity entity)
    {
        if (entity.Index >= isMember.Length)
            Array.Resize(ref isMember, Math.Max(entity.Index + 1, isMember.Length * 2));

        var matches = Contains(entity);
        if (isMember[entity.Index] == matches)
            return false;
        isMember[entity.Index] = matches;
        if (matches)
            joining.Add(entity);

        var isFirst = !isChanging;
        isChanging = true;
        return isFirst;
    }

    /// <summary>Takes out the entities that left, and puts those that joined in their places by age.</summary>
    internal void Arrange()
    {
        isChanging = false;
        var staying = 0;
        foreach (var entity in CollectionsMarshal.AsSpan(entities))
            if (isMember[entity.Index])
                entities[staying++] = entity;

        joining.Sort(World.ByAge);
        CollectionsMarshal.SetCount(entities, staying + joining.Count);
        var all = CollectionsMarshal.AsSpan(entities);
        var old = staying - 1;
        for (var next = joining.Count - 1; next >= 0;)
            all[old + next + 1] = old >= 0 && World.ByAge(all[old], joining[next]) > 0 ? all[old--] : joining[next--];
        joining.Clear();
    }
}
