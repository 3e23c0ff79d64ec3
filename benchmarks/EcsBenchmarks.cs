/*
 * Times the parts of the entity world: systems, commits, filters, state processors and requests.
 * The two frame cases each get a world of their own from Battle, while the later ones share one,
 * so what a case leaves there is met by the next. Entities are changed through stores, and a
 * commit follows before the filters are relied on.
 */
using Engine.Ecs;

namespace Benchmarks;

public sealed class EcsBenchmarks : IBenchmarks
{
    public string Area => "Ecs";

    public void Run(Report report)
    {
        var battle = Battle(systems: 230, entities: 300);
        // One frame makes 230 * 300 = 69,000 changes of a position.
        report.Measure("frame of 230 systems that each change 300 entities", "0.2 ms", 1, () => battle.Update(1f / 60));

        var quiet = Battle(systems: 230, entities: 0);
        report.Measure("frame of 230 systems with nothing to do", "", 1, () => quiet.Update(1f / 60));

        var world = new World("Crowd");
        // Without keeps the two filters apart: an entity with a position and a speed leaves moving
        // when it is stunned.
        var moving = world.Filter.With<Position>().With<Speed>().Without<Stunned>().Build();
        var stunned = world.Filter.With<Position>().With<Stunned>().Build();
        // Has to run before Crowd fills this world, because it stuns and disposes whatever moving
        // matches.
        report.Measure("10,000 entities added, changed and removed", "5 ms", 1, () => AddChangeRemove(world, moving, stunned));

        var markers = world.Store<Stunned>();
        var crowd = Crowd(world, 300);
        // The marker is added and removed again, so a round leaves the entity as it was. The two
        // commits are the two operations counted.
        report.Measure("commit after a marker moved one of 300 entities", "", 2, () =>
        {
            markers.Add(crowd[100]);
            world.Commit();
            markers.Remove(crowd[100]);
            world.Commit();
        });

        report.Measure("filter of three components asked for again", "", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
                world.Filter.With<Position>().With<Speed>().Without<Stunned>().Build();
        });

        using var states = new StateProcessor<MoveState>(moving, _ => default);
        report.Measure("state processor over 300 entities that stay", "", 1, states.Process);

        var hits = world.Requests<Hit>();
        report.Measure("request published and consumed", "", 1000, () =>
        {
            // The damage is i, from 0 to 999, so the exception below is not reached; the check
            // makes the loop look at each request.
            for (var i = 0; i < 1000; i++)
                hits.Publish(new Hit(crowd[0], i));
            foreach (ref readonly var hit in hits.Consume())
                if (hit.Damage < 0)
                    throw new InvalidOperationException();
        });
    }

    /// <summary>
    /// With no entities the systems still run, but their loops find nothing, which shows the bare
    /// cost of calling them.
    /// </summary>
    static World Battle(int systems, int entities)
    {
        var world = new World("Battle");
        Crowd(world, entities);
        var group = world.CreateGroup();
        for (var i = 0; i < systems; i++)
            group.AddSystem(new MoveSystem());
        world.AddGroup(0, group);
        return world;
    }

    static Entity[] Crowd(World world, int count)
    {
        var crowd = new Entity[count];
        for (var i = 0; i < count; i++)
        {
            crowd[i] = world.CreateEntity();
            world.Store<Position>().Set(crowd[i], new Position(i, 0, 0));
            world.Store<Speed>().Set(crowd[i], new Speed(1));
        }
        world.Commit();
        return crowd;
    }

    /// <summary>
    /// The commits separate the stages. The first lets moving find the new entities, the second
    /// lets stunned find the marked ones, and the third completes their removal. They stand outside
    /// the loops, so none happens while a filter is being walked through.
    /// </summary>
    static void AddChangeRemove(World world, Filter moving, Filter stunned)
    {
        var positions = world.Store<Position>();
        var speeds = world.Store<Speed>();
        var stuns = world.Store<Stunned>();
        for (var i = 0; i < 10_000; i++)
        {
            var entity = world.CreateEntity();
            positions.Set(entity, new Position(i, 0, 0));
            speeds.Set(entity, new Speed(1));
        }
        world.Commit();
        foreach (var entity in moving)
            stuns.Add(entity);
        world.Commit();
        foreach (var entity in stunned)
            world.Dispose(entity);
        world.Commit();
    }

    record struct Position(float X, float Y, float Z);

    record struct Speed(float Value);

    record struct Hit(Entity Target, float Damage);

    /// <summary>
    /// A marker without fields: only its presence on an entity counts.
    /// </summary>
    struct Stunned;

    struct MoveState;

    sealed class MoveSystem : ISystem
    {
        /// <summary>
        /// OnAwake fills both fields and needs World for it, so World must be set before OnAwake,
        /// and OnAwake must run before OnUpdate.
        /// </summary>
        Filter moving = null!;
        ComponentStore<Position> positions = null!;

        public World World { get; set; } = null!;

        public void OnAwake()
        {
            moving = World.Filter.With<Position>().With<Speed>().Build();
            positions = World.Store<Position>();
        }

        public void OnUpdate(float deltaTime)
        {
            // Get returns a reference into the store, so the addition changes the stored position
            // and needs no Set.
            foreach (var entity in moving)
                positions.Get(entity).X += deltaTime;
        }

        public void Dispose() { }
    }
}
