/*
 * Checks payments and rewards by cutting the game off wherever a command is reported and going on
 * from the save made there. A test hands its action and its check to KillBetweenAnyTwoCommands,
 * which puts a Witness in CoreAnalytics.Sdk while the action runs. The witness saves the user data
 * at each "command" event and keeps the bytes of the file. Afterwards those bytes are written back
 * one by one, the game is relaunched and brought to rest by Finish, and the check runs again.
 */
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Quests;
using Game.Domain.Summons;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;

namespace Game.Tests.Robustness;

/// What the player pays for and what he is given happens exactly once, wherever the power goes.
public sealed class ExactlyOnceTests : IDisposable
{
    const string Box = "Tap the box!";

    readonly WholeGame game = new(preset: "late");

    string SaveFile => Path.Combine(game.SaveFolder, "ud_data.dat");

    /// <summary>
    /// The errors are looked at after the game has been disposed, so whatever is logged during the
    /// shutdown fails the test too.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Killed_during_a_summon_the_player_has_his_boosters_or_his_heroes()
    {
        game.ChangeContent("Configs/main/summon_items.txt", "OpenedSummonDrops = 0", "TRUE"); // each pack brings Marta
        game.Restart();
        game.Have(CoreConstants.Currencies.BOOSTERS, 10);
        GoTo(CoreConstants.MainTabs.RADIO);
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
    public void Killed_while_he_takes_something_the_player_has_it_or_can_still_take_it(string menu, string button, string? answer = null)
    {
        game.Run(1);
        game.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.HoursOffset, 3));
        game.Execute(new CompleteAllQuestsCheatCommand());
        game.Run(1);
        game.Tap(menu);
        game.Run(1);
        // The balances before the action are the first outcome; one more follows for the
        // uninterrupted run and one for each save. Two distinct strings are right: nothing taken,
        // or all of it. Gems gone without the goods would make a third, and an action that changes
        // nothing would leave one.
        var outcomes = new List<string> { Balances() };
        KillBetweenAnyTwoCommands(Take, () => outcomes.Add(Balances()));
        Assert.Equal(2, outcomes.Distinct().Count());

        void Take()
        {
            game.Tap(button);
            if (answer != null)
                game.Tap(answer);
        }
    }

    /// Does something with a save before each command, and then goes on from every one of them.
    void KillBetweenAnyTwoCommands(Action act, Action check)
    {
        var witness = new Witness(game.Get<IUserDataService>(), () => File.ReadAllBytes(SaveFile));
        CoreAnalytics.Sdk = witness;
        act();
        Finish();
        // The witness has to go before the replays: commands reported there could add to the list
        // of saves while the loop below walks through it, and that throws.
        CoreAnalytics.Sdk = null;

        check();
        // Without this an action that reports no command would pass with nothing replayed.
        Assert.NotEmpty(witness.Saves);
        foreach (var save in witness.Saves)
        {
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

    /// Opens what is to be opened and closes what is to be closed.
    void Finish() => game.RunUntil(() => App.ExecutingFlow == null && HubScreens.IsHubFree && game.Get<GameData>().Drops.IsEmpty, seconds: 120, beforeEachFrame: () =>
    {
        // The box goes first. Back is pressed only when no box is seen and the hub is still
        // covered.
        if (game.Sees(Box))
            game.Tap(Box);
        else if (!HubScreens.IsHubFree)
            game.Back();
    });

    string Balances() => string.Join(", ", game.Get<CurrenciesModel>().Values.Select(static currency => $"{currency.Key} {currency.Amount}"));

    // Packs that are paid, bought or opened, and copies of Marta that came out of none.
    (BigDouble, BigDouble) PacksAndCopies()
    {
        var summons = game.Get<SummonsModel>();
        var opened = summons.SummonsDropCount;
        // A pack moves from one term to the next, so the sums stay put. Ten boosters give (10, 0);
        // ten bought packs still give (10, 0); ten opened packs with ten copies give (0 + 0 + 10,
        // 10 - 10), again (10, 0).
        return (game.Balance(CoreConstants.Currencies.BOOSTERS) + summons.Values.Sum(static summon => summon.PurchasedCount) + opened,
            game.Balance("Hero_Marta_Copy") - opened);
    }

    /// Saves the game before each command.
    sealed class Witness(IUserDataService saves, Func<byte[]> readSave) : IAnalyticsSdk
    {
        public List<byte[]> Saves { get; } = [];

        public bool IsActivated => true;

        public void ReportEvent(string name, string json)
        {
            if (name != "command")
                return;
            // Saving comes before reading, or the copy would hold an older state than the one at
            // this command.
            saves.SaveUserData();
            Saves.Add(readSave());
        }
    }
}
