using System.Runtime.CompilerServices;
using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>Finds the systems that were created at the start, to put them into the groups of a scene.</summary>
public static class SystemsWorldExtensions
{
    // A world that is gone takes its registry with it.
    static readonly ConditionalWeakTable<World, SystemsRegistry> Registries = [];

    /// <summary>Notes the one object of a system class.</summary>
    public static void RegisterSystem(this World world, SystemBase systemBase) => GetSystemRegistry(world).RegisterSystem(systemBase);

    /// <summary>Whether an application has made its systems for this world.</summary>
    public static bool HasSystems(this World world) => Registries.TryGetValue(world, out _);

    /// <summary>The system of exactly this class.</summary>
    public static SystemBase GetExistingSystem(this World world, Type type) => GetSystemRegistry(world).GetExistingSystem(type);

    /// <summary>The system of exactly this class.</summary>
    public static TSystem GetExistingSystem<TSystem>(this World world) where TSystem : SystemBase => (TSystem)world.GetExistingSystem(typeof(TSystem));

    /// <summary>Adds the system of exactly this class to a group.</summary>
    public static void AddExistingSystem<TSystem>(this SystemsGroup systemsGroup) where TSystem : SystemBase =>
        systemsGroup.AddSystem(systemsGroup.World.GetExistingSystem<TSystem>());

    static SystemsRegistry GetSystemRegistry(World world) => Registries.GetValue(world, static world => new SystemsRegistry(world));
}
