namespace Engine.Ecs;

/// <summary>Names the components of a filter, one after the other. Asking again for a filter that exists costs a look-up a step.</summary>
public sealed class FilterBuilder
{
    readonly World world;
    readonly ComponentStore[] with;
    readonly ComponentStore[] without;
    readonly Dictionary<Type, FilterBuilder> nextWith = [];
    readonly Dictionary<Type, FilterBuilder> nextWithout = [];
    Filter? filter;

    internal FilterBuilder(World world, ComponentStore[] with, ComponentStore[] without)
    {
        this.world = world;
        this.with = with;
        this.without = without;
    }

    /// <summary>The entities must have this component.</summary>
    public FilterBuilder With<T>() where T : struct
    {
        if (!nextWith.TryGetValue(typeof(T), out var next))
            nextWith[typeof(T)] = next = new FilterBuilder(world, [.. with, world.Store<T>()], without);
        return next;
    }

    /// <summary>The entities must not have this component.</summary>
    public FilterBuilder Without<T>() where T : struct
    {
        if (!nextWithout.TryGetValue(typeof(T), out var next))
            nextWithout[typeof(T)] = next = new FilterBuilder(world, with, [.. without, world.Store<T>()]);
        return next;
    }

    /// <summary>The filter for these components. It is always the same one, in whatever order they were named.</summary>
    public Filter Build() => filter ??= world.FindOrMakeFilter(with, without);
}
