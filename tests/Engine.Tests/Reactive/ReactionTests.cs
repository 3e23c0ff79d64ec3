/*
 * Exercises reactions over atoms and computed values: a reaction runs once when it is made, later
 * writes queue it, and ReactionQueue.Flush runs what is queued. The tests attach reactions to the
 * game lifetime or to lifetimes nested in it, write atoms, flush by hand and compare the texts
 * gathered in seen or the entries in log. The queue is static and outlives a test, so Dispose has
 * to leave it empty for the next one.
 */
using Engine.Reactive;

namespace Engine.Tests.Reactive;

public sealed class ReactionTests : IDisposable
{
    readonly LifetimeController game = Lifetime.Eternal.CreateNested();
    readonly List<string> seen = [];
    readonly WrittenLog log = new();

    /// <summary>
    /// The lifetime ends before the queue is cleared, so that whatever its end may queue is thrown
    /// away as well. The log stops listening last and still hears failures on the way.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        ReactionQueue.Clear();
        log.Dispose();
    }

    [Fact]
    public void An_effect_runs_at_once_and_then_once_and_late()
    {
        var health = new Atom<int>(3);
        Reaction.Run(game.Lifetime, () => seen.Add($"{health.Value}"));
        Assert.Equal(["3"], seen);

        // Two writes before a flush make one run, which reads the latest value: 1 is seen and 2
        // never is.
        health.Value = 2;
        health.Value = 1;
        Assert.Equal(["3"], seen);

        ReactionQueue.Flush();
        // The second flush finds nothing queued, so "1" is not added twice.
        ReactionQueue.Flush();
        Assert.Equal(["3", "1"], seen);
    }

    [Fact]
    public void A_change_handler_runs_for_other_inputs_only_and_may_read_what_it_likes()
    {
        var health = new Atom<int>(3);
        var name = new Atom<string>("Ann");
        Reaction.OnChange(game.Lifetime, () => health.Value > 0, alive => seen.Add($"{name.Value} {alive}"));

        // 2 > 0 is still true, so the handler stays quiet. The name it reads is no input either:
        // "Ann" in the expected text shows that the entry dates from the registration.
        health.Value = 2;
        name.Value = "Bob";
        ReactionQueue.Flush();
        Assert.Equal(["Ann True"], seen);

        // The input turns from true to false, and the handler now reads the current name, "Bob".
        health.Value = 0;
        ReactionQueue.Flush();
        Assert.Equal(["Ann True", "Bob False"], seen);
    }

    // The item's own reaction was queued first, but its lookup would fail.
    [Fact]
    public void A_list_drops_an_item_before_the_item_is_read_again()
    {
        var items = new Atom<int>(1);
        var item = game.Lifetime.CreateNested();
        Reaction.Run(item.Lifetime, () => seen.Add(items.Value > 0 ? "item" : throw new KeyNotFoundException()));
        // This reaction belongs to the outer lifetime, so it runs before the item's own although
        // it was made later. Disposing the item takes the queued reaction with it.
        Reaction.Run(game.Lifetime, () =>
        {
            if (items.Value == 0)
                item.Dispose();
        });

        items.Value = 0;
        ReactionQueue.Flush();

        Assert.Equal(["item"], seen);
        // Had the item's reaction run with 0, its exception would be in the log.
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void Effects_that_change_values_wake_others_in_the_same_frame_outer_ones_first()
    {
        var health = new Atom<int>(3);
        var isOver = new Atom<bool>(false);
        var bar = game.Lifetime.CreateNested().Lifetime;
        Reaction.Run(bar, () => isOver.Value = health.Value == 0);
        Reaction.Run(bar, () => seen.Add($"bar {health.Value}"));
        Reaction.Run(game.Lifetime, () => seen.Add($"over {isOver.Value}"));
        // Drops the entries of the first runs, leaving those of the flush.
        seen.Clear();

        // Queues both bar reactions. The first sets isOver, which wakes the outer reaction; that
        // one goes ahead of the second bar reaction still waiting, hence "over True" before "bar
        // 0", within one flush.
        health.Value = 0;
        ReactionQueue.Flush();

        Assert.Equal(["over True", "bar 0"], seen);
        Assert.True(ReactionQueue.IsEmpty);
    }

    [Fact]
    public void A_failing_effect_is_logged_and_runs_again_after_the_next_change()
    {
        var divisor = new Atom<int>(0);
        // 100 / 0 throws inside the computed value and reaches the reaction that reads it. That
        // reaction still follows divisor through share, so the write of 4 wakes it and gives 25.
        var share = new Computed<int>(game.Lifetime, () => 100 / divisor.Value);
        Reaction.Run(game.Lifetime, () => seen.Add($"{share.Value}"));
        Assert.IsType<DivideByZeroException>(Assert.Single(log.Lines).Exception);

        divisor.Value = 4;
        ReactionQueue.Flush();

        Assert.Equal(["25"], seen);
    }

    [Fact]
    public void An_endless_loop_is_reported_with_its_place_and_the_game_goes_on()
    {
        var counter = new Atom<int>(0);
        var limit = new Atom<int>(int.MaxValue);
        var next = new Computed<int>(game.Lifetime, () => counter.Value + 1);
        // Each run raises counter by one, which changes next and wakes the same reaction again
        // until limit is reached.
        Reaction.Run(game.Lifetime, () => counter.Value = Math.Min(next.Value, limit.Value));
        Reaction.Run(game.Lifetime, () => seen.Add($"{limit.Value}"));

        limit.Value = 1000;
        ReactionQueue.Flush();

        // The whole loop leaves one entry, and its message names the method in which the reaction
        // was made. The other reaction must still get its turn in that flush.
        Assert.Contains($"{nameof(ReactionTests)}.{nameof(An_endless_loop_is_reported_with_its_place_and_the_game_goes_on)}", Assert.Single(log.Lines).Message);
        Assert.Equal("1000", seen[^1]);

        // The reported reaction is still alive. With a limit of 5 it soon writes 5 over 5, which
        // changes nothing, so it settles without a second entry.
        limit.Value = 5;
        ReactionQueue.Flush();
        Assert.Equal(5, counter.Value);
        Assert.Single(log.Lines);
    }

    [Fact]
    public void A_reaction_that_ends_a_lifetime_does_not_follow_what_is_read_on_the_way_out()
    {
        var isOpen = new Atom<bool>(true);
        var selected = new Atom<int>(1);
        var popup = game.Lifetime.CreateNested();
        popup.Lifetime.Register(() => seen.Add($"closed with {selected.Value}"));
        Reaction.Run(game.Lifetime, () =>
        {
            seen.Add($"open {isOpen.Value}");
            if (!isOpen.Value)
                popup.Dispose();
        });

        isOpen.Value = false;
        ReactionQueue.Flush();
        // The closing callback read selected while the reaction was running. If that read counted
        // as the reaction's own, this write would add another "open False".
        selected.Value = 2;
        ReactionQueue.Flush();

        Assert.Equal(["open True", "open False", "closed with 1"], seen);
    }

    [Fact]
    public void Nothing_runs_after_the_lifetime_has_ended()
    {
        var health = new Atom<int>(3);
        var bar = game.Lifetime.CreateNested();
        Reaction.Run(bar.Lifetime, () =>
        {
            // Ending its own lifetime does not break off the running body, so "1" is still added;
            // the later write of 0 finds no reaction.
            if (health.Value == 1)
                bar.Dispose();
            seen.Add($"{health.Value}");
        });

        health.Value = 1;
        ReactionQueue.Flush();
        health.Value = 0;
        ReactionQueue.Flush();
        // On an ended lifetime even the first, immediate run is left out.
        Reaction.Run(bar.Lifetime, () => seen.Add("late"));

        Assert.Equal(["3", "1"], seen);
    }
}
