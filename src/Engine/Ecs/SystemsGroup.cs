using Engine.Hosting;

namespace Engine.Ecs;

/// <summary>The systems of one scene or module. The order of the list is the order in which they awake, run and end.</summary>
public sealed class SystemsGroup
{
    readonly List<ISystem> systems = [];
    readonly List<ISystem> ordinary = [];
    readonly List<ISystem> late = [];
    readonly FrameFailures failures = new();
    int awoken;

    internal SystemsGroup(World world) => World = world;

    /// <summary>The world that these systems work on.</summary>
    public World World { get; }

    /// <summary>Place among the groups of the world.</summary>
    internal int Order { get; set; }

    /// <summary>Puts a system at the end of the list. If it is in the list already, it keeps its place.</summary>
    public void AddSystem(ISystem system)
    {
        if (systems.Contains(system))
            return;
        system.World = World;
        systems.Add(system);
    }

    internal void Awake()
    {
        while (awoken < systems.Count)
        {
            var system = systems[awoken++];
            try
            {
                system.OnAwake();
                (system is ILateSystem ? late : ordinary).Add(system);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{system.GetType().Name} did not awake and will not run");
            }
            World.Commit();
        }
    }

    internal void Update(float deltaTime) => Run(ordinary, deltaTime);

    internal void LateUpdate(float deltaTime) => Run(late, deltaTime);

    internal void End()
    {
        var ending = systems[..awoken];
        systems.Clear();
        ordinary.Clear();
        late.Clear();
        failures.Forget();
        awoken = 0;
        foreach (var system in ending)
        {
            try
            {
                system.Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{system.GetType().Name} failed to end");
            }
            World.Commit();
        }
    }

    // A system may end its own group; the emptied list ends the walk.
    void Run(List<ISystem> phase, float deltaTime)
    {
        for (var i = 0; i < phase.Count; i++)
        {
            var system = phase[i];
            try
            {
                system.OnUpdate(deltaTime);
            }
            catch (Exception exception)
            {
                failures.Tell(system, exception, $"{system.GetType().Name} failed");
            }
            World.Commit();
        }
    }
}
