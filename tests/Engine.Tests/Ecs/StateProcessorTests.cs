/*
 * Checks that a StateProcessor keeps one Bar for each entity in its filter, from set-up to
 * clean-up. The callbacks write to a log, which shows what ran and in which order. Process
 * compares the filter with the entities it already has, so changes take effect only after a Commit
 * and then a Process.
 */
using Engine.Ecs;

namespace Engine.Tests.Ecs;

public class StateProcessorTests
{
    readonly World world = new("Test");
    readonly List<string> log = [];
    readonly StateProcessor<Bar> bars;

    /// <summary>
    /// Set here because a field initialiser cannot call an instance method.
    /// </summary>
    public StateProcessorTests() => bars = MakeProcessor();

    [Theory]
    [InlineData("loses a component")]
    [InlineData("gains an excluded one")]
    [InlineData("is gone")]
    public void An_entity_has_a_record_while_it_matches_and_its_last_value_is_cleaned_up_when_it(string leaves)
    {
        var unit = world.Create(new Health(7));
        world.Commit();

        bars.Process();
        Assert.Equal([unit], [.. bars.Entities]);
        // Changes the record after set-up, so that the clean-up must log 3, the last value, and
        // not the 7 it began with.
        world.Store<Bar>().Get(unit).Shown = 3;
        bars.Process();
        Assert.Equal(["set up 7"], log);

        if (leaves == "loses a component")
            world.Store<Health>().Remove(unit);
        else if (leaves == "gains an excluded one")
            world.Store<Dead>().Add(unit);
        else
            world.Dispose(unit);
        world.Commit();
        // The commit changes the filter but runs no callback; that is left to Process.
        Assert.Equal(["set up 7"], log);
        bars.Process();

        Assert.Equal(["set up 7", "clean up 3"], log);
        Assert.True(bars.Entities.IsEmpty);
        bars.Process();
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void Leaving_and_coming_back_between_two_looks_goes_unnoticed()
    {
        var unit = world.Create(new Health(7));
        world.Commit();
        bars.Process();

        world.Store<Dead>().Add(unit);
        // Commits after each change, so the filter really loses the entity and gets it back. Only
        // the processor does not look in between.
        world.Commit();
        world.Store<Dead>().Remove(unit);
        world.Commit();
        bars.Process();

        Assert.Equal(["set up 7"], log);
    }

    [Fact]
    public void The_end_of_the_system_cleans_up_everyone_and_the_next_scene_starts_anew()
    {
        world.Create(new Health(1));
        var gone = world.Create(new Health(2));
        world.Commit();
        bars.Process();
        world.Dispose(gone);

        bars.Dispose();
        // Clean-up runs in the reverse order of set-up, and covers the entity whose disposal is
        // not committed yet.
        Assert.Equal(["set up 1", "set up 2", "clean up 2", "clean up 1"], log);

        log.Clear();
        world.Commit();
        // A second processor on the same world sets up the survivor afresh, so no record of the
        // first may remain to make it look known.
        MakeProcessor().Process();
        Assert.Equal(["set up 1"], log);
    }

    StateProcessor<Bar> MakeProcessor() => new(
        world.Filter.With<Health>().Without<Dead>().Build(),
        unit =>
        {
            var health = world.Store<Health>().Get(unit).Value;
            log.Add($"set up {health}");
            return new Bar { Shown = health };
        },
        bar => log.Add($"clean up {bar.Shown}"));

    struct Bar
    {
        public int Shown;
    }
}
