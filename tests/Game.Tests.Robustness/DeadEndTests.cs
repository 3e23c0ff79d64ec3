/*
 * Breaks content or commands on purpose and checks that the game ends in the hub, in the error
 * dialog or in a quit with a cause, without harm to the player's record. Most tests change a
 * content file and then restart or relaunch, because the change takes effect at loading. Others
 * start a transaction and leave it unfinished. `Record` and the currency balance serve as evidence
 * that nothing was counted or saved. Errors are expected, so disposing does not check for them.
 */
using Engine.Canvas;
using Engine.Hosting;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.DropSystem;
using Velmora.Localization;

namespace Game.Tests.Robustness;

public sealed class DeadEndTests : IDisposable
{
    const string Street = "scenes/Locations/Lantern Street.xml";
    const string Map = "scenes/Campaigns/Desert.xml";

    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(null, "")]
    [InlineData("prefab=", "prefabb=")]
    public void A_mission_that_cannot_be_loaded_leads_to_the_hub_and_counts_for_nothing(string? text, string replacement)
    {
        // Taken before the failed start; the same text afterwards means no mission begun, lost or
        // won and no currency moved.
        var before = Record();
        game.ChangeContent(Street, text, replacement);
        game.Restart();
        Assert.Equal(SceneType.Hub, game.Scene);

        game.Run(6);
        game.Tap("start");
        game.RunUntil(() => game.Sees("start") && game.Reads(CoreConstants.AlertNotifications.MISSION_NOT_LOADED));
        game.Run(3);
        Assert.Equal((SceneType.Hub, before), (game.Scene, Record()));
    }

    [Fact]
    public void A_hub_that_cannot_be_loaded_ends_in_the_error_dialog_and_is_no_defeat()
    {
        game.ChangeContent(Map);
        game.Restart();
        // Read after the restart and before leaving the battle, so that a defeat counted on the
        // way out would show.
        var before = Record();
        game.LeaveBattle();
        game.Run(10);

        Assert.Equal(before, Record());
        Assert.True(game.Sees(ErrorDialog));
        game.Tap("Quit");
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested);
        Assert.Contains("scenes/Campaigns/Desert", game.Boot.Failure);
    }

    // Level ups, summons and switches all run under a click, and some go on while the button is held.
    [Theory]
    [InlineData("click")]
    [InlineData("held button")]
    [InlineData("back key")]
    public void A_command_that_fails_under_the_players_hand_ends_in_the_error_dialog_and_costs_nothing(string hand)
    {
        game.EnterHub();
        game.Run(3);
        game.Have("Bucks", 123);
        // Puts the 123 on record before anything fails, so that the restart has a known state to
        // return to.
        game.Get<IUserDataService>().SaveUserData();
        var trap = game.Host.Canvas.Add(new Element { Name = "trap", Width = 300, Height = 300 });
        // Each branch lets `Fail` run from a different place: a click event, the canvas update
        // while a button is held, or the input's back event.
        if (hand == "click")
            trap.Add(new Button()).Clicked += Fail;
        else if (hand == "held button")
            trap.Add(new HeldTrap(Fail));
        else
            game.Host.Input.Back += Fail;

        if (hand == "back key")
            game.Back();
        else
            game.Tap("trap");

        game.RunUntil(() => game.Sees(ErrorDialog), seconds: 3);
        game.Tap("Quit");
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested);
        game.Restart();
        Assert.Equal(123, game.Balance("Bucks"));

        void Fail()
        {
            // Leaves a transaction open with a huge balance and throws, like a command broken off
            // halfway. The balance after the restart must be 123, so this half must not reach the
            // save.
            game.Get<IUserDataService>().Root.BeginTransaction("Half a command");
            game.Get<GameData>().Currencies.Lookup.Get("Bucks").Amount.Value = new(1e9);
            throw new InvalidOperationException("The other half failed");
        }
    }

    [Fact]
    public void A_command_that_fails_while_a_page_waits_for_the_player_ends_in_one_error_dialog()
    {
        game.EnterHub();
        game.Execute(new QueueDropCommand(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7), DropSourceType.InGame, "", ""));
        // The queued gift opens a page that waits for `Continue`, so the fault below strikes while
        // a flow is pending.
        game.RunUntil(() => game.Sees("Continue"));

        // Nobody ends this transaction, which stands for a command that stopped in the middle.
        game.Get<IUserDataService>().Root.BeginTransaction("Half a command");
        game.RunUntil(() => game.Sees(ErrorDialog), seconds: 3);
        game.Run(1);
        game.Tap("Quit");
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested);
    }

    [Theory]
    [InlineData("Configs/main/locations.txt", "key: \"Mission_1_1\"", "Mission_1_1")]
    [InlineData("Configs/main/weapons.txt", null, "weapons")]
    [InlineData("ui/Theme.xml", null, "ui/Theme")]
    public void A_start_that_fails_ends_and_says_why(string file, string? row, string cause)
    {
        // A given row is kept and merely gets a note behind it. With null the replacement is just
        // ` # note`.
        game.ChangeContent(file, row, row + " # note");
        game.Relaunch();
        // `Quit` is tapped whenever it is visible, so the test covers a start that shows a dialog
        // and one that ends without it.
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested, beforeEachFrame: () =>
        {
            if (game.Sees("Quit"))
                game.Tap("Quit");
        });
        Assert.Contains(cause, game.Boot.Failure);
    }

    [Fact]
    public void The_back_key_does_nothing_while_the_game_starts()
    {
        game.Relaunch();
        // A back press is added before each frame until the game's first update, so the whole
        // start is covered.
        game.RunUntil(() => game.Boot.UpdateCount > 0, beforeEachFrame: game.Host.Input.AddBack);
        Assert.False(game.Host.Lifecycle.IsQuitRequested);
    }

    [Fact]
    public void A_misspelt_name_in_a_formula_is_reported_with_its_place()
    {
        game.ChangeContent("Configs/main/locations.txt", "level_power: \"400\"", "level_power: \"400 * levelNumbr\"");
        game.Restart();
        // The message must begin with the file and a line number, then name the unknown word, so
        // that whoever edits the content can find it.
        Assert.Matches(@"^content/Configs/main/locations\.txt\(\d+\): .*'levelNumbr' not exists", game.Errors[0]);
    }

    [Fact]
    public void A_misspelt_socket_is_named()
    {
        game.ChangeContent("prefabs/Units/Drone.prefab.xml", "<FigureSocket />", "<FigureSocket socket=\"muzle\" />");
        game.Restart();
        // The prefab is placed by hand, so the test does not depend on a drone turning up in play;
        // the run gives the figure time to look for its socket.
        game.Host.Assets.Load<Prefab>("prefabs/Units/Drone.prefab").Instantiate(game.Host.Scenes.Root);
        game.Run(1);
        Assert.Contains(game.Errors, error => error.StartsWith("Can't find bone - muzle"));
    }

    /// <summary>
    /// Built on each use, because the text and the log's path depend on the game that is running.
    /// </summary>
    string ErrorDialog => string.Format(LocalizationService.Localize("CORE_UNHANDLED_ERROR"), LogFile.PathIn(game.Host.Data));

    /// <summary>
    /// Puts the counters and currencies into one text, so a single comparison covers them and a
    /// failure shows which part differs.
    /// </summary>
    string Record()
    {
        var data = game.Get<GameData>();
        var mission = data.Locations.Lookup.Get("Mission_1_1");
        data.Properties.TryGetInt(GameProperties.Ints.CampaignMissionStartCount, out var starts);
        return $"{starts} begun, {mission.Defeats.Value} lost, {mission.Completed.Value} won, {data.Currencies}";
    }

    sealed class HeldTrap(Action fail) : PointerBehaviour, ICanvasUpdate
    {
        bool wasHeld;

        public void Update(float seconds)
        {
            if (!IsHeld || wasHeld)
                return;
            // Set before the call, because `fail` throws. On later frames with the button still
            // down the update then returns early, so the failure comes once.
            wasHeld = true;
            fail();
        }
    }
}
