/*
 * Records an action that pays or rewards the player, keeps a copy of the save file from before
 * each reported command, then relaunches the game from every copy and compares what the player
 * owns. KillBetweenAnyTwoCommands does both halves with the help of Witness. AssertHappensOnce
 * uses it to collect descriptions of the player's state, while the summon test passes a check of
 * its own. All steps of a test share one game, so its state has to be prepared before the recorded
 * action begins. Finish comes before each comparison, since flows and drops still on their way
 * would blur the result.
 */
using Game.Domain;
using Game.Domain.AdOffers;
using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.Domain.Quests;
using Game.Domain.Store;
using Game.Domain.Summons;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Numerics;
using static Game.Domain.GameProperties;

namespace Game.Tests.Robustness;

/// <summary>What players pay for and what they are given happens exactly once, whenever the power fails.</summary>
public sealed class ExactlyOnceTests : IDisposable
{
    const string Box = "Click the box!";

    /// <summary>
    /// Described beside the balances, so that an action which counts without paying, or pays
    /// without counting, shows up as one more outcome.
    /// </summary>
    static readonly IntGamePropertyName[] Counted = [Ints.TimeRewardsCollectedCount, Ints.DailyQuestsCompletedCount, Ints.AdWatchedCount];

    readonly WholeGame game = new(preset: "late");

    string SaveFile => Path.Combine(game.SaveFolder, "ud_data.dat");

    public void Dispose()
    {
        // The game is shut down before the check, so that errors logged on the way out count too.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Killed_during_a_summon_the_player_has_the_boosters_or_the_heroes()
    {
        game.ChangeContent("Configs/main/summon_items.txt", "OpenedSummonDrops = 0", "TRUE"); // each pack brings Marta
        game.Restart();
        game.Have(CoreConstants.Currencies.BOOSTERS, 10);
        GoTo(CoreConstants.MainTabs.RADIO);
        // The same pair must hold before the summon, after it, and after a restart from any save
        // between, because boosters, paid packs and opened packs are added up as one.
        var before = PacksAndCopies();
        KillBetweenAnyTwoCommands(() => game.Tap("Call x10"), () =>
        {
            GoTo(CoreConstants.MainTabs.RADIO);
            Assert.Equal(before, PacksAndCopies());
        });
    }

    [Theory]
    [InlineData("income", "collect")]
    [InlineData("income", "watch_ad_and_collect")] // free once a day
    [InlineData("quests", "finish")]
    [InlineData("quests", "collect_all")]
    [InlineData("Store", "Free")]
    [InlineData("Store", "20")] // gems
    [InlineData("Store", "$1.99", "Purchase")]
    public void Killed_while_taking_something_the_player_has_it_or_can_still_take_it(string menu, string button, string? answer = null)
    {
        game.Run(1);
        // The hours away and the finished quests come before the recording, so every save holds
        // them and they are no outcome of their own.
        game.Sleep(hours: 3);
        game.Execute(new CompleteAllQuestsCheatCommand());
        game.Run(1);
        game.Tap(menu);
        game.Run(1);
        AssertHappensOnce(() =>
        {
            game.Tap(button);
            if (answer != null)
                game.Tap(answer);
        });
    }

    [Fact]
    public void Killed_after_an_advertisement_the_player_has_its_reward_or_none()
    {
        // A reward in gems is sure to be seen, because Describe lists the amount of each currency.
        game.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.TIME_REWARD, [Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7)]));
        AssertHappensOnce(() =>
        {
            game.World.InitiateFlow(new OpenAdOfferFlow(CoreConstants.AdOffers.TIME_REWARD));
            game.Tap("Collect"); // when the advertisement has ended
        });
    }

    [Theory]
    [InlineData("Mission_1_2")]
    [InlineData("Mission_1_4")]
    [InlineData("Mission_1_7")]
    [InlineData("EndlessTowerUnitTypes1")]
    [InlineData("Special_Order_Helicopter")]
    [InlineData("Mission_1_2", false)] // a defeat pays a little too
    public void Killed_when_a_battle_ends_the_player_is_paid_or_can_still_fight_it(string place, bool isWon = true)
    {
        game.EnterMission(place);
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        game.Run(2);
        AssertHappensOnce(() =>
        {
            if (game.Location.IsSpecialOrder)
            {
                // Each fall of a boss pays once the boss gets up again.
                game.FellEnemies();
                // The battle may end only after the level number has left zero, or the fall of the
                // boss would not have been dealt with yet.
                game.RunUntil(() => game.Location.LevelNumber > 0);
            }
            if (isWon)
                game.WinBattle();
            else
            {
                game.LoseBattle();
                game.Tap("close");
            }
            game.Tap("leave");
        });
    }

    /// <summary>If the game is killed meanwhile, everything is as before the action or as after it.</summary>
    void AssertHappensOnce(Action act)
    {
        // The state before the action is the first outcome, so a game that goes on from an early
        // save may match it.
        var outcomes = new List<string> { Describe() };
        KillBetweenAnyTwoCommands(act, () => outcomes.Add(Describe()));
        // With 100 gems and a reward of 7, a description says 100 or 107. A second payment would
        // add 114 as a third outcome, and an action that did nothing would leave only one, so both
        // fail.
        Assert.Equal(2, outcomes.Distinct().Count());
    }

    /// <summary>Does something with a save before each command, and then goes on from every one of them.</summary>
    void KillBetweenAnyTwoCommands(Action act, Action check)
    {
        var witness = new Witness(game.Get<IUserDataService>(), () => File.ReadAllBytes(SaveFile));
        CoreAnalytics.Sdk = witness;
        act();
        // Still under the eye of the witness, so commands that run while rewards are opened and
        // screens are closed are saved as well.
        Finish();
        // The replays below run commands too. With the witness still in place they would add to
        // the list while it is being enumerated, which throws.
        CoreAnalytics.Sdk = null;

        // First the game that was never interrupted, then each one that was.
        check();
        // Without any saves the loop would check nothing and the test would pass.
        Assert.NotEmpty(witness.Saves);
        foreach (var save in witness.Saves)
        {
            // Each replay overwrites what the one before it has saved, so none builds on another.
            game.Relaunch(_ => File.WriteAllBytes(SaveFile, save));
            game.Arrive();
            Finish();
            check();
        }
    }

    void GoTo(string tab)
    {
        game.World.InitiateFlow(new SwitchTabFlow(tab));
        Finish();
    }

    /// <summary>Opens what is to be opened and closes what is to be closed.</summary>
    void Finish() => game.RunUntil(() => App.ExecutingFlow == null && HubScreens.IsHubFree && game.Get<GameData>().Drops.IsEmpty, seconds: 120, beforeEachFrame: () =>
    {
        // The box is looked for first, because the hub may not count as free while it is shown,
        // and the back key would then be pressed instead.
        if (game.Sees(Box))
            game.Tap(Box);
        else if (!HubScreens.IsHubFree)
            game.Back();
    });

    // What the player owns, and what was counted on the way.
    string Describe()
    {
        // The text is compared as a whole, so the order has to stay the same after a relaunch, and
        // nothing that changes by itself with time may be added.
        var counters = game.Get<GamePropertiesModel>();
        return string.Join(", ",
        [
            .. game.Get<CurrenciesModel>().Values.Select(static currency => $"{currency.Key} {currency.Amount}"),
            .. game.Get<StoreCurrencyItemsModel>().Values.Select(static goods => $"{goods.Key} {goods.Data.PurchasedCount.Value}"),
            .. Counted.Select(counter => $"{counter} {counters.Get(counter)}"),
            .. game.Get<LocationsModel>().Values.Select(static place => $"{place.Key} {place.Data.Completed.Value}"),
            $"floor {game.Get<GameData>().EndlessTowers.Level.Value}",
            $"items {game.Get<ReceivedItemsModel>().Values.Count}",
        ]);
    }

    // Packs that are paid, bought or opened, and copies of Marta that came out of none.
    (BigDouble, BigDouble) PacksAndCopies()
    {
        // With 10 boosters, no paid packs and 4 opened, the first sum is 14. After ten calls it is
        // still 14, whether the packs wait as purchased or count as opened. Each opened pack
        // brings one copy, so copies less opened packs stay the same too.
        var summons = game.Get<SummonsModel>();
        var opened = summons.SummonsDropCount;
        return (game.Balance(CoreConstants.Currencies.BOOSTERS) + summons.Values.Sum(static summon => summon.PurchasedCount) + opened,
            game.Balance("Hero_Marta_Copy") - opened);
    }

    /// <summary>Saves the game before each command.</summary>
    sealed class Witness(IUserDataService saves, Func<byte[]> readSave) : EventListener
    {
        public List<byte[]> Saves { get; } = [];

        public override void ReportEvent(string name, string? json = null)
        {
            if (name != "command")
                return;
            // Saved first and read afterwards, so that the copy is up to date when the command is
            // reported.
            saves.SaveUserData();
            Saves.Add(readSave());
        }
    }
}
