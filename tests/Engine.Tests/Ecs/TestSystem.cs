/*
 * Lets a test put a system together from actions and drive a world with few words. Play wraps
 * systems in one group at number 0, and Update advances the world by a sixtieth of a second.
 */
using Engine.Ecs;

namespace Engine.Tests.Ecs;

/// <summary>A system made of the steps that a test needs.</summary>
class TestSystem(Action? update = null) : ISystem
{
    public World World { get; set; } = null!;

    public Action? Awoken { get; init; }

    public Action? Disposed { get; init; }

    public void OnAwake() => Awoken?.Invoke();

    public void OnUpdate(float deltaTime) => update?.Invoke();

    public void Dispose() => Disposed?.Invoke();
}

sealed class LateTestSystem(Action update) : TestSystem(update), ILateSystem;

static class TestWorld
{
    /// <summary>
    /// A number holds one group at a time, so remove the group before calling this again on the
    /// same world.
    /// </summary>
    public static SystemsGroup Play(this World world, params ISystem[] systems)
    {
        var group = world.CreateGroup();
        foreach (var system in systems)
            group.AddSystem(system);
        world.AddGroup(0, group);
        return group;
    }

    public static void Update(this World world) => world.Update(1f / 60);

    public static Entity Create<T>(this World world, T component = default) where T : struct
    {
        var entity = world.CreateEntity();
        world.Store<T>().Set(entity, component);
        return entity;
    }
}

record struct Health(int Value);

struct Dead;
