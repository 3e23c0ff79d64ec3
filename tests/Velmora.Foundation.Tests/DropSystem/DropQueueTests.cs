/*
 * Checks the queue of earned drops in a running test application. `Queue` adds a drop by command
 * and `Open` takes the first one out and returns its amount, so the returned numbers show the
 * order. Both go through `app`, which each test starts afresh and disposes.
 */
using Velmora.Cheats;
using Velmora.DropSystem;

namespace Velmora.Foundation.Tests.DropSystem;

public sealed class DropQueueTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Rewards_wait_in_the_order_in_which_they_were_earned_also_when_the_game_is_killed()
    {
        foreach (var coins in new[] { 1, 2, 3 })
            Queue(coins);
        Assert.Equal(1, Open());
        Queue(4);

        app.StartAgainAfterKill();
        Assert.Equal([2, 3, 4], [Open(), Open(), Open()]);
        Assert.True(app.Game.Drops.IsEmpty);

        Queue(5);
        // The four earlier drops are gone, so the index starts again at 0 instead of going on to
        // 4.
        Assert.Equal(0, app.Game.Drops.First.Index.Value);
    }

    [Fact]
    public void A_tester_gets_what_the_button_gives_at_each_press()
    {
        var presses = 0;
        // The count rises inside the delegate, so amounts 1 and 2 prove that a new drop is made at
        // each press.
        app.Get<ICheatButtonsRegistry>().RegisterDrop("Add coins", () => Drop.Int("currency", "coins", ++presses));
        var button = app.Console.Actions.Single(action => action.Name == "Add coins");
        button.Run();
        button.Run();
        Assert.Equal((DropSourceType.InGame, "cheat"), ((DropSourceType)app.Game.Drops.First.SourceType.Value, app.Game.Drops.First.SourceName.Value));
        Assert.Equal([1, 2], [Open(), Open()]);
    }

    void Queue(int coins) => app.Execute(new QueueDropCommand(Drop.Int("currency", "coins", coins), DropSourceType.Ads, "ad_offer coins", "coins"));

    int Open()
    {
        // Dequeuing changes user data, so it runs inside a transaction.
        using var _ = app.Get<IUserDataService>().Root.BeginTransactionScope("Open");
        return app.Game.Drops.Dequeue(app.Game.Drops.First.Guid).Drop.Value.IntAmount;
    }
}
