/*
 * Buys goods for gems in the store and checks the balances and the message for a player who has
 * too few. The constructor unlocks the store's tab and waits until its text can be read, so a test
 * begins with the store open.
 */
using Game.Domain.MainTabs;
using Game.UI.Flows.Hub;
using Velmora;

namespace Game.Tests.Store;

/// The store as the player uses it, with the mouse.
public sealed class StoreScreenTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    public StoreScreenTests()
    {
        game.Execute(new UnlockMainTabCommand("Locked"));
        game.Run(1);
        game.World.InitiateFlow(new SwitchTabFlow("Locked"));
        game.RunUntil(() => game.Reads("STORE_NO_REAL_MONEY"));
        game.Run(1);
    }

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_pays_gets_the_goods_and_whoever_has_too_little_is_told()
    {
        game.Have("Gems", 60);
        var bucks = game.Balance("Bucks");
        game.Tap("50");
        game.Tap("Continue");
        game.Run(1);
        // 60 gems less the price of 50.
        Assert.Equal(10, game.Balance("Gems"));
        Assert.True(game.Balance("Bucks") > bucks);

        game.Tap("50");
        // 10 gems are left and 50 are needed, so 40 are missing. The balance must stay at 10.
        game.RunUntil(() => game.Sees("You need 40 more [i:Gems]"), seconds: 2);
        Assert.Equal(10, game.Balance("Gems"));
    }
}
