/*
 * Tests a collection of models that is kept in step with keyed records, here HeroesModel over the
 * heroes of the game data. Tests change the records with HireCommand, or directly within a
 * transaction opened by Change, and then check which models exist, whether they are still the same
 * objects and what was reported. Models follow when a transaction ends, not while it is open. The
 * key 'retired' stands for a record that gets no model.
 */
using Engine.Reactive;

namespace Velmora.Foundation.Tests;

public sealed class KeyedModelTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();
    readonly HeroesModel heroes;

    public KeyedModelTests() => heroes = app.Get<HeroesModel>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Models_come_and_go_with_their_records_and_the_others_stay_what_they_are()
    {
        var names = new List<string>();
        // The reaction runs at once, which gives the empty first entry, and later in frames. Both
        // hires fall before one frame, so they add a single 'vera otto'.
        Reaction.Run(app.Lifetime, () => names.Add(heroes.Names));
        app.Execute(new HireCommand("vera"));
        app.Execute(new HireCommand("otto"));
        app.Host.Frame();
        var (vera, otto) = (heroes.Get("vera"), heroes.Get("otto"));

        Change(() =>
        {
            // The record is replaced under the same key within one transaction. Inside it the old
            // model still answers; afterwards that one is disposed, and a new one bound to the new
            // record stands behind otto.
            app.Game.Heroes.Lookup.Remove("vera");
            app.Game.Heroes.Lookup.Create("vera");
            Assert.Same(vera, heroes.Get("vera"));
        });
        app.Host.Frame();
        Assert.True(vera.Lifetime.IsDisposed);
        Assert.Same(app.Game.Heroes.Get("vera"), heroes.Get("vera").Data);
        Assert.Same(otto, heroes.Get("otto"));

        Change(() => app.Game.Heroes.Lookup.Remove("otto"));
        app.Host.Frame();
        Assert.True(otto.Lifetime.IsDisposed);
        Assert.False(heroes.TryGet("otto", out _));
        Assert.Equal(["", "vera otto", "otto vera", "vera"], names);
    }

    [Fact]
    public void A_record_that_the_tables_no_longer_know_has_no_model()
    {
        app.Execute(new HireCommand("retired"));
        Assert.Equal("", heroes.Names);
        var error = Assert.Throws<InvalidOperationException>(() => heroes.Get("retired"));
        Assert.Equal("Model of type HeroModel with key 'retired' not exists", error.Message);
    }

    [Fact]
    public void A_model_that_fails_hides_no_other_and_is_tried_again_at_the_next_change()
    {
        Change(() =>
        {
            app.Game.Heroes.Lookup.Create("vera").IsBroken.Value = true;
            app.Game.Heroes.Lookup.Create("otto");
        });
        // The failing vera leaves otto untouched. IsDefined still answers true for her, although
        // she has no model to be named.
        Assert.Equal("otto", heroes.Names);
        Assert.True(heroes.IsDefined("vera"));
        Assert.Contains("'vera'", Assert.Single(app.Errors));

        Change(() =>
        {
            // She is tried again now and joins behind otto, although her record is older, while
            // the new 'retired' adds no name.
            app.Game.Heroes.Get("vera").IsBroken.Value = false;
            app.Game.Heroes.Lookup.Create("retired");
        });
        Assert.Equal("otto vera", heroes.Names);
    }

    [Fact]
    public void Whoever_follows_a_collection_hears_of_present_and_new_models_until_it_has_enough()
    {
        var met = new List<string>();
        var following = app.Lifetime.CreateNested();
        app.Execute(new HireCommand("otto"));
        // The callback looks the hero up by key, so a model must be reachable before it is
        // announced. Otto is announced at once and vera when she is hired; the otto hired after
        // following has ended is not.
        heroes.ProcessEach(following.Lifetime, hero => met.Add(heroes.Get(hero.Def.key).Def.key));
        app.Execute(new HireCommand("vera"));
        following.Dispose();
        Change(() => app.Game.Heroes.Lookup.Remove("otto"));
        app.Execute(new HireCommand("otto"));
        Assert.Equal(["otto", "vera"], met);
    }

    [Fact]
    public void The_first_of_several_new_models_may_change_the_records_again()
    {
        // Announcing vera changes the records once more, while otto from the same transaction must
        // not get lost.
        heroes.ProcessEach(app.Lifetime, hero =>
        {
            if (hero.Def.key == "vera")
                app.Execute(new HireCommand("retired"));
        });
        Change(() =>
        {
            app.Game.Heroes.Lookup.Create("vera");
            app.Game.Heroes.Lookup.Create("otto");
        });
        Assert.Equal("vera otto", heroes.Names);
    }

    [Fact]
    public void A_search_costs_no_memory()
    {
        app.Execute(new HireCommand("otto"));
        app.Execute(new HireCommand("vera"));
        var found = 0;
        var before = 0L;
        for (var search = 0; search < 10; search++)
        {
            // The first search may allocate once, as for the cached delegate of the lambda, so
            // counting starts at the second. The key is passed as an argument because a static
            // lambda cannot capture it.
            if (search == 1)
                before = GC.GetAllocatedBytesForCurrentThread();
            if (heroes.TryFind("vera", static (key, hero) => hero.Def.key == key, out _))
                found++;
        }
        Assert.Equal((10, before), (found, GC.GetAllocatedBytesForCurrentThread()));
    }

    /// <summary>
    /// Groups changes into one transaction, so the models see them together when the scope is
    /// disposed.
    /// </summary>
    void Change(Action change)
    {
        using (app.Get<IUserDataService>().Root.BeginTransactionScope("Change"))
            change();
    }
}
