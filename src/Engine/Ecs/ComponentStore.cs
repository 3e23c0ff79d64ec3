namespace Engine.Ecs;

/// <summary>All components of one type. They stay where they are in memory, so a reference is good for as long as its entity keeps the component.</summary>
public sealed class ComponentStore<T> : ComponentStore where T : struct
{
    const int PageBits = 8;
    const int PageSize = 1 << PageBits;

    // No id has this generation, not even the invalid and the default one.
    const int Nobody = int.MinValue;

    // Stands for all places that no page was made for.
    static Slot nowhere = new() { Owner = Nobody, CommittedOwner = Nobody };

    readonly World world;
    Slot[]?[] pages = [NewPage()];
    T absent;

    internal ComponentStore(World world) => this.world = world;

    /// <summary>Where the last values of removed components go while a state processor waits for them.</summary>
    internal Queue<T>? Removed { get; set; }

    /// <summary>The component of an entity, to read or change in place. Without one it is an empty record, and what is written to that is lost.</summary>
    public ref T Get(Entity entity)
    {
        ref var slot = ref Find(entity);
        if (slot.Owner == entity.Generation)
            return ref slot.Value;
        absent = default;
        return ref absent;
    }

    /// <summary>Copies the component of an entity, if it has one.</summary>
    public bool TryGet(Entity entity, out T component)
    {
        component = Get(entity);
        return Has(entity);
    }

    /// <inheritdoc/>
    public override bool Has(Entity entity) => Find(entity).Owner == entity.Generation;

    /// <summary>Gives an entity this component or overwrites the one that it has.</summary>
    public void Set(Entity entity, in T component) => Add(entity) = component;

    /// <summary>Gives an entity an empty component unless it has one already, and returns it.</summary>
    public ref T Add(Entity entity)
    {
        ref var slot = ref Find(entity);
        if (slot.Owner == entity.Generation)
            return ref slot.Value;

        if (!world.IsLive(entity))
            throw new InvalidOperationException($"{typeof(T).Name} can't be given to {entity}: it does not exist in world '{world.Name}' any more");
        slot = ref MakeSlot(entity.Index);
        slot.Owner = entity.Generation;
        world.OnAdded(entity, this);
        return ref slot.Value;
    }

    /// <summary>Takes the component off an entity, if it has one.</summary>
    public void Remove(Entity entity)
    {
        if (!Has(entity))
            return;
        Clear(entity);
        world.OnRemoved(entity, this);
    }

    /// <summary>Adds the component or takes it off, so that a marker follows a condition.</summary>
    public void Toggle(Entity entity, bool isPresent)
    {
        if (isPresent)
            Add(entity);
        else
            Remove(entity);
    }

    /// <inheritdoc/>
    public override string ToString() => typeof(T).Name;

    internal override void Clear(Entity entity)
    {
        ref var slot = ref Find(entity);
        Removed?.Enqueue(slot.Value);
        slot.Owner = Nobody;
        slot.Value = default;
    }

    internal override bool HadAtCommit(Entity entity) => Find(entity).CommittedOwner == entity.Generation;

    internal override void Commit(Entity entity)
    {
        ref var slot = ref Find(entity);
        slot.CommittedOwner = slot.Owner;
    }

    internal override IEnumerable<Entity> OwnersAtCommit()
    {
        for (var page = 0; page < pages.Length; page++)
            for (var i = 0; i < pages[page]?.Length; i++)
                if (pages[page]![i].CommittedOwner is var generation and not Nobody)
                    yield return new Entity((page << PageBits) + i, generation);
    }

    ref Slot Find(Entity entity)
    {
        var page = entity.Index >> PageBits;
        if ((uint)page < (uint)pages.Length && pages[page] is { } slots)
            return ref slots[entity.Index & (PageSize - 1)];
        return ref nowhere;
    }

    ref Slot MakeSlot(int index)
    {
        var page = index >> PageBits;
        if (page >= pages.Length)
            Array.Resize(ref pages, page + 1);
        var slots = pages[page] ??= NewPage();
        return ref slots[index & (PageSize - 1)];
    }

    static Slot[] NewPage()
    {
        var page = new Slot[PageSize];
        // Not Array.Fill, which can't be compiled ahead and would be for each of hundreds of components.
        for (var i = 0; i < page.Length; i++)
            page[i].Owner = page[i].CommittedOwner = Nobody;
        return page;
    }

    struct Slot
    {
        public int Owner;
        public int CommittedOwner;
        public T Value;
    }
}

/// <summary>What can be asked of a component store whatever its type.</summary>
public abstract class ComponentStore
{
    /// <summary>The filters that ask for this component or its absence.</summary>
    internal List<Filter> Filters { get; } = [];

    /// <summary>Whether an entity has this component now.</summary>
    public abstract bool Has(Entity entity);

    internal abstract void Clear(Entity entity);

    internal abstract void Commit(Entity entity);

    internal abstract bool HadAtCommit(Entity entity);

    internal abstract IEnumerable<Entity> OwnersAtCommit();
}
