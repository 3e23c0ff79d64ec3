/*
 * Checks when a Filter changes and in which order it lists its entities. Components and disposals
 * are recorded at once, but a filter takes them in at a commit, which happens when a system ends
 * or when a test calls Commit. Between commits its contents stand still, so systems may create and
 * dispose while they walk through it.
 */
using Engine.Ecs;

namespace Engine.Tests.Ecs;

public class FilterTests
{
    readonly World world = new("Test");

    [Fact]
    public void A_filter_changes_when_the_running_system_has_ended()
    {
        var living = world.Filter.With<Health>().Without<Dead>().Build();
        var victim = world.Create(new Health(1));
        var other = world.Create(new Health(1));
        var counts = new List<int>();
        world.Play(
            new TestSystem(() =>
            {
                world.Store<Dead>().Add(victim);
                world.Dispose(other);
                counts.Add(living.Count);
            }),
            new TestSystem(() =>
            {
                counts.Add(living.Count);
                world.Store<Dead>().Remove(victim);
                counts.Add(living.Count);
            }),
            new TestSystem(() => counts.Add(living.Count)));

        world.Update();

        // The first system still counts both, although it has just killed one and disposed of the
        // other. The second finds nobody, even after taking Dead away again, and the third sees
        // the victim back.
        Assert.Equal([2, 0, 0, 1], counts);
    }

    [Fact]
    public void A_walk_visits_everyone_whatever_happens_to_them()
    {
        var units = world.Filter.With<Health>().Build();
        for (var i = 0; i < 10; i++)
            world.Create(new Health(i));
        world.Commit();

        var visited = 0;
        foreach (var unit in units)
        {
            world.Dispose(unit);
            // Count does not change during the walk, so this is the same last entity each time. It
            // is disposed of early and repeatedly, and must be visited all the same.
            world.Dispose(units[units.Count - 1]);
            world.Create(new Health(1));
            visited++;
        }
        world.Commit();

        Assert.Equal(10, visited);
        // The ten old ones have left and the ten created on the way have come in.
        Assert.Equal(10, units.Count);
        Assert.DoesNotContain(Entities(units), unit => !world.IsLive(unit));
    }

    [Fact]
    public void Entities_stand_in_the_order_of_their_creation()
    {
        var units = world.Filter.With<Health>().Without<Dead>().Build();
        var first = world.Create(new Health(1));
        var second = world.Create(new Health(1));
        var third = world.Create(new Health(1));
        world.Commit();

        world.Store<Dead>().Add(second);
        world.Dispose(first);
        world.Commit();
        var fourth = world.Create(new Health(1));
        world.Store<Dead>().Remove(second);
        world.Commit();

        // The fourth takes over the first's index and yet stands last, so the order cannot come
        // from the index. The second left the filter and came back, and still stands in its old
        // place.
        Assert.Equal(first.Index, fourth.Index);
        Assert.Equal([second, third, fourth], Entities(units));
        Assert.Equal([second, third, fourth], Entities(world.Filter.With<Health>().Build()));
    }

    [Fact]
    public void A_filter_made_in_the_middle_of_an_update_holds_what_an_older_one_would()
    {
        var stays = world.Create(new Health(1));
        var ends = world.Create(new Health(1));
        world.Commit();
        world.Dispose(ends);
        world.Store<Health>().Remove(stays);
        var comes = world.Create(new Health(1));

        var units = world.Filter.With<Health>().Build();

        // The new filter shows the state of the last commit: it keeps the one that has already
        // lost its Health and the disposed one, and leaves out the newcomer. Otherwise two systems
        // could see different worlds depending on when they built their filters.
        Assert.Equal([stays, ends], Entities(units));
        world.Commit();
        Assert.Equal([comes], Entities(units));
    }

    [Fact]
    public void Equal_filters_are_one()
    {
        var filter = world.Filter.With<Health>().With<int>().Without<Dead>().Build();

        // The order of the With and Without calls does not count, only the set of components on
        // each side.
        Assert.Same(filter, world.Filter.Without<Dead>().With<int>().With<Health>().Build());
        Assert.NotSame(filter, world.Filter.With<Health>().With<int>().Build());
    }

    [Fact]
    public void The_first_of_nobody_is_an_error_that_names_the_components()
    {
        var nobody = world.Filter.With<Health>().Without<Dead>().Build();

        var error = Assert.Throws<InvalidOperationException>(() => nobody.First());
        Assert.Equal("World 'Test' has no entity with Health, without Dead", error.Message);
    }

    static Entity[] Entities(Filter filter) => [.. filter];
}
