/*
 * Plays the purchase of packs through the labels a player would tap. The constructor opens the
 * radio tab for each test, the test buys and opens, WelcomeAll claims the new heroes until no flow
 * is left, and Dispose checks the errors of the whole run.
 */
using Game.Domain;
using Game.Domain.Data;
using Game.Domain.MainTabs;
using Game.Domain.Summons;
using Game.UI.Flows.Hub;
using Velmora;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Campaign;

/// Packs are bought, opened and shown on the tab with the box.
public sealed class SummonScreenTests : IDisposable
{
    const string TapTheBox = "Tap the box!";

    readonly WholeGame game = new(preset: "middle");

    public SummonScreenTests() => ShowTab();

    SummonsModel Summons => game.Get<SummonsModel>();

    SummonModel Summon => Summons.Get(CoreConstants.Summons.SUMMON_SINGLE);

    public void Dispose()
    {
        // The errors are read after the game is disposed, so those raised while it shuts down
        // count too.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_bought_pack_is_opened_at_a_tap_and_its_heroes_join()
    {
        // The preset may already have opened packs, so the test compares the growth and not the
        // total.
        var opened = Summons.SummonsDropCount;
        game.Have(Currencies.BOOSTERS, 7);
        game.Tap("Call x7");
        game.Tap(TapTheBox);
        game.Tap("Collect");
        WelcomeAll();
        Assert.Equal((0, 0, opened + 7), (game.Balance(Currencies.BOOSTERS), Summon.PurchasedCount, Summons.SummonsDropCount));
        Assert.True(game.Get<GameData>().Drops.IsEmpty);
    }

    void ShowTab()
    {
        // The tab is unlocked before the flow switches to it.
        game.Execute(new UnlockMainTabCommand(MainTabs.RADIO));
        game.World.InitiateFlow(new SwitchTabFlow(MainTabs.RADIO));
        game.Run(1);
    }

    // New heroes present themselves, and then the tab is as it was.
    void WelcomeAll() => game.RunUntil(() => App.ExecutingFlow == null, beforeEachFrame: () =>
    {
        if (game.Reads("HEROES_WELCOME"))
            game.Tap("claim");
    });
}
