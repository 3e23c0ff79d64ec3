using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>A component that at most one entity carries: the main camera, the location being played.</summary>
public interface ISingletonComponent;

/// <summary>The one entity that a filter is expected to hold.</summary>
public class SingletonFilter(Filter filter)
{
    /// <summary>Whether there is such an entity.</summary>
    public bool IsValid => !filter.IsEmpty;

    /// <summary>The entity; fails when there is none.</summary>
    public Entity Entity => filter.First();

    /// <summary>Fails when the filter is empty.</summary>
    public static void AssertFilterContainsExactOneEntity(Filter filter)
    {
        if (filter.IsEmpty)
            throw new InvalidOperationException("Failed to get singleton: no entity found");
    }

    /// <summary>The entity, if there is one.</summary>
    public bool TryGetEntity(out Entity entity)
    {
        entity = IsValid ? Entity : default;
        return IsValid;
    }
}

/// <summary>The one entity that carries a component, and that component.</summary>
public sealed class SingletonFilter<TComponent>(Filter filter) : SingletonFilter(filter) where TComponent : struct, ISingletonComponent
{
    readonly ComponentStore<TComponent> componentStash = filter.World.Store<TComponent>();

    /// <summary>The component; fails when no entity carries it.</summary>
    public ref TComponent Instance => ref componentStash.Get(Entity);
}
