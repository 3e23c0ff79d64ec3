/*
 * Drives a world by hand and checks when its systems awake, run and end. The systems are made of
 * small actions that write into the shared log, so most checks compare the order of its lines.
 * Outside an update, adding a group only enters it, the next Update awakes and runs its systems,
 * and removing it ends them. The error list hears the static Log, which is why the constructor
 * subscribes to it and Dispose takes the handler off again.
 */
using Engine.Ecs;
using Engine.Hosting;

namespace Engine.Tests.Ecs;

public sealed class SystemsGroupTests : IDisposable
{
    readonly World world = new("Test");
    readonly List<string> log = [];
    readonly List<LogEntry> errors = [];

    public SystemsGroupTests() => Log.Written += errors.Add;

    public void Dispose() => Log.Written -= errors.Add;

    [Fact]
    public void Systems_serve_one_scene_after_the_other()
    {
        // Listed first but a late system: it awakes and ends in list order, yet runs only in
        // LateUpdate, after map and heroes.
        var camera = new LateTestSystem(() => log.Add("camera runs")) { Awoken = () => log.Add("camera awakes"), Disposed = () => log.Add("camera ends") };
        var map = Tracked("map");
        var heroes = Tracked("heroes");

        for (var battle = 1; battle <= 2; battle++)
        {
            log.Clear();
            // The map is handed in twice but must appear once in each phase. The second round puts
            // the same instances into a new group, so a system has to be able to awake again after
            // its Dispose.
            var group = world.Play(camera, map, heroes, map);
            Assert.Empty(log);
            world.Update();
            world.LateUpdate(0);
            world.RemoveGroup(group);
            // One more update after the removal shows that nothing of the group still runs.
            world.Update();

            Assert.Equal(
            [
                "camera awakes", "map awakes", "heroes awakes",
                "map runs", "heroes runs", "camera runs",
                "camera ends", "map ends", "heroes ends",
            ], log);
        }
    }

    [Fact]
    public void A_system_that_awakes_finds_what_earlier_ones_created()
    {
        var found = 0;
        // Both awake in the same update. The count is 1 only if the entity exists before the
        // second system's turn comes.
        world.Play(
            new TestSystem { Awoken = () => world.Create(new Health(1)) },
            new TestSystem { Awoken = () => found = world.Filter.With<Health>().Build().Count });

        world.Update();

        Assert.Equal(1, found);
    }

    [Fact]
    public void Groups_run_by_their_number()
    {
        // Added neither in rising nor in falling order, so only sorting by number gives the
        // expected log.
        foreach (var order in new[] { 10002, 0, 10001 })
        {
            var group = world.CreateGroup();
            group.AddSystem(new TestSystem(() => log.Add($"{order}")));
            world.AddGroup(order, group);
        }

        world.Update();

        Assert.Equal(["0", "10001", "10002"], log);
        Assert.Throws<InvalidOperationException>(() => world.AddGroup(10001, world.CreateGroup()));
    }

    [Fact]
    public void Requests_of_a_battle_do_not_reach_the_next_one()
    {
        // Two requests must be gone: number 1, waiting when the group is removed, and number 2,
        // published by the system while it ends.
        var group = world.Play(new TestSystem { Disposed = () => world.Requests<Health>().Publish(new Health(2)) });
        world.Update();
        world.Requests<Health>().Publish(new Health(1));

        world.RemoveGroup(group);

        foreach (var request in world.Requests<Health>().Consume())
            Assert.Fail($"{request} is still there");
    }

    [Fact]
    public void A_group_that_never_ran_ends_without_a_trace()
    {
        // Removed before the first update, so the map never awoke and must not be told to end
        // either.
        world.RemoveGroup(world.Play(Tracked("map")));
        world.Update();

        Assert.Empty(log);
    }

    [Fact]
    public void A_broken_system_does_not_stop_the_others()
    {
        // The first fails to awake and therefore never runs: "sleeper runs" is missing from the
        // log. The second fails when it runs and again when it ends, and each failure reaches the
        // errors.
        var group = world.Play(
            new TestSystem(() => log.Add("sleeper runs")) { Awoken = () => throw new InvalidOperationException("no map") },
            new TestSystem(() => throw new InvalidOperationException("no ammo")) { Disposed = () => throw new InvalidOperationException("no end") },
            Tracked("heroes"));

        world.Update();
        world.RemoveGroup(group);

        Assert.Equal(["heroes awakes", "heroes runs", "heroes ends"], log);
        Assert.Equal(["no map", "no ammo", "no end"], errors.Select(error => error.Exception!.Message));
    }

    [Fact]
    public void What_fails_in_every_frame_is_told_once()
    {
        var frame = 0;
        // Frames 0 to 49 fail with one message and 50 to 99 with another: 100 failures, two
        // entries. A new message is told even though the system has failed before.
        world.Play(new TestSystem(() => throw new InvalidOperationException(frame < 50 ? "no ammo" : "no gun")));
        for (; frame < 100; frame++)
            world.Update();
        Assert.Equal(["no ammo", "no gun"], errors.Select(error => error.Exception!.Message));
    }

    [Fact]
    public void A_system_may_end_its_own_group()
    {
        // The action captures the variable, not its value. It first runs in Update, when Play has
        // already returned the group.
        SystemsGroup group = null!;
        group = world.Play(new TestSystem(() => world.RemoveGroup(group)), Tracked("heroes"));

        world.Update();
        world.Update();

        Assert.Equal(["heroes awakes", "heroes ends"], log);
    }

    [Fact]
    public void The_next_game_gets_a_new_world()
    {
        var first = World.Default;
        Assert.Same(first, World.Default);
        first.Play(Tracked("map"));
        first.Update();

        // Ending the world ends its groups too: "map ends" is logged without a RemoveGroup.
        first.Dispose();

        Assert.Equal(["map awakes", "map runs", "map ends"], log);
        Assert.NotSame(first, World.Default);
        // Asking for the default has made another shared world, which would otherwise stay behind
        // for later tests.
        World.Default.Dispose();
    }

    TestSystem Tracked(string name) => new(() => log.Add($"{name} runs"))
    {
        Awoken = () => log.Add($"{name} awakes"),
        Disposed = () => log.Add($"{name} ends"),
    };
}
