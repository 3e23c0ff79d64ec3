using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>Makes singleton filters.</summary>
public static class SingletonFilterExtensions
{
    /// <summary>The one entity of the world with a component.</summary>
    public static SingletonFilter<T> FilterSingleton<T>(this World world) where T : struct, ISingletonComponent => world.Filter.Singleton<T>();

    /// <summary>The one entity with a component and with what the builder asks for already.</summary>
    public static SingletonFilter<T> Singleton<T>(this FilterBuilder filter) where T : struct, ISingletonComponent => new(filter.With<T>().Build());

    /// <summary>The one entity with what the builder asks for.</summary>
    public static SingletonFilter Singleton(this FilterBuilder filter) => new(filter.Build());
}
