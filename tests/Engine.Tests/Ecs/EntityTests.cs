/*
 * Checks what an entity's id and its components promise to code that holds on to them. Each test
 * has a World of its own, reaches components through world.Store and calls Commit where a disposal
 * has to be completed. Several tests use ids of entities that are gone or never were: reading and
 * removing through them does nothing harmful to others, while adding throws.
 */
using Engine.Ecs;

namespace Engine.Tests.Ecs;

public class EntityTests
{
    readonly World world = new("Test");

    [Fact]
    public void An_old_id_never_reaches_the_entity_that_took_its_place()
    {
        var health = world.Store<Health>();
        var fallen = world.Create(new Health(1));
        world.Dispose(fallen);
        // The index is free for the next entity only after the commit; without it the two ids
        // would not be rivals for one place.
        world.Commit();
        var next = world.Create(new Health(5));

        Assert.Equal(fallen.Index, next.Index);
        Assert.False(world.IsLive(fallen));
        Assert.False(health.Has(fallen));
        // A write through the old id must vanish. If it went by index alone, the new entity would
        // show 99 instead of 5.
        health.Get(fallen).Value = 99;
        health.Remove(fallen);
        world.Dispose(fallen);
        Assert.Equal(5, health.Get(next).Value);
    }

    [Fact]
    public void An_id_without_an_entity_is_nobody()
    {
        // Both are tried before, during and after the life of the world's first entity, as an
        // empty id could be mistaken for it.
        foreach (var nobody in new[] { default, Entity.Invalid })
        {
            AssertNobody(nobody);
            var first = world.Create(new Health(5));
            world.Commit();
            AssertNobody(nobody);
            world.Dispose(first);
            world.Commit();
            AssertNobody(nobody);
        }

        void AssertNobody(Entity entity)
        {
            Assert.False(world.IsLive(entity));
            Assert.False(world.Store<Health>().Has(entity));
            Assert.False(world.Filter.With<Health>().Build().Contains(entity));
        }
    }

    [Fact]
    public void A_component_stays_in_place_while_others_come_and_go()
    {
        var health = world.Store<Health>();
        var before = world.Create(new Health(1));
        var hero = world.Create(new Health(5));
        ref var held = ref health.Get(hero);

        // So many additions make the store grow while the reference is held. If growing moved the
        // components, the write below would hit an abandoned copy and the hero would keep 5.
        for (var i = 0; i < 5000; i++)
            world.Create(new Health(1));
        world.Dispose(before);
        world.Commit();
        held.Value--;

        Assert.Equal(4, health.Get(hero).Value);
    }

    [Fact]
    public void A_missing_component_reads_as_an_empty_record()
    {
        var health = world.Store<Health>();
        var stone = world.CreateEntity();

        // The write goes to a spare record, which must be empty again at the next read.
        health.Get(stone).Value = 7;

        Assert.Equal(0, health.Get(stone).Value);
        Assert.False(health.Has(stone));
    }

    [Fact]
    public void Adding_keeps_the_component_that_is_there_and_setting_overwrites_it()
    {
        var health = world.Store<Health>();
        var hero = world.Create(new Health(5));

        Assert.Equal(5, health.Add(hero).Value);
        health.Set(hero, new Health(6));
        Assert.Equal(6, health.Get(hero).Value);
    }

    [Fact]
    public void Giving_a_component_to_an_entity_that_is_gone_says_so()
    {
        var hero = world.Create(new Health(5));
        world.Dispose(hero);

        // No commit has run since Dispose, so the refusal must take effect at once.
        var error = Assert.Throws<InvalidOperationException>(() => world.Store<Dead>().Add(hero));
        Assert.Contains("Dead", error.Message);
        Assert.Contains("'Test'", error.Message);
    }
}
