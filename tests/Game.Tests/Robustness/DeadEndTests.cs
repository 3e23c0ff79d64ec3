/*
 * Spoils one content file at a time and checks where the game ends up: back in the hub, in the
 * error dialog, on its way out with a cause, or running with the error logged. A test changes the
 * content first and then starts the game again by Restart or Relaunch, before it drives it by taps
 * and frames. Record sums up the saved progress, so that two moments can be compared.
 */
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Data;
using Game.Domain.Definitions;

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
        // Taken before the restart, so the saved progress has to come through that unchanged as
        // well.
        var before = Record();
        game.ChangeContent(Street, text, replacement);
        game.Restart();
        Assert.Equal(SceneType.Hub, game.Scene);

        game.Run(6);
        game.Tap("start");
        // Waits for both at once: the message alone could show before the hub is back.
        game.RunUntil(() => game.Sees("start") && game.Reads(CoreConstants.AlertNotifications.MISSION_NOT_LOADED));
        // Gives a late count the time to show up before the records are compared.
        game.Run(3);
        Assert.Equal((SceneType.Hub, before), (game.Scene, Record()));
    }

    [Fact]
    public void A_hub_that_cannot_be_loaded_ends_in_the_error_dialog_and_is_no_defeat()
    {
        game.ChangeContent(Map);
        game.Restart();
        // Taken right before the battle is left, so the comparison covers the leaving alone. A
        // defeat counted for it would change the text.
        var before = Record();
        game.LeaveBattle();
        game.Run(10);

        Assert.Equal(before, Record());
        Assert.True(game.Reads("CORE_UNHANDLED_ERROR"));
        game.Tap("Quit");
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested);
        Assert.Contains("scenes/Campaigns/Desert", game.Boot.Failure);
    }

    [Theory]
    [InlineData("Configs/main/locations.txt", "key: \"Mission_1_1\"", "Mission_1_1")]
    [InlineData("Configs/main/weapons.txt", null, "weapons")]
    [InlineData("ui/Theme.xml", null, "ui/Theme")]
    public void A_start_that_fails_ends_and_says_why(string file, string? row, string cause)
    {
        // A null row adds nothing to the text, so the replacement is then just " # note";
        // otherwise the row stays and the note follows it.
        game.ChangeContent(file, row, row + " # note");
        game.Relaunch();
        // The dialog can come up at any frame, so its button is looked for before each one instead
        // of being waited for once.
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
        // Sends the key before every frame until Boot has counted its first update.
        game.RunUntil(() => game.Boot.UpdateCount > 0, beforeEachFrame: game.Host.Input.AddBack);
        Assert.False(game.Host.Lifecycle.IsQuitRequested);
    }

    [Fact]
    public void A_misspelt_name_in_a_formula_is_reported_with_its_place()
    {
        game.ChangeContent("Configs/main/locations.txt", "level_power: \"400\"", "level_power: \"400 * levelNumbr\"");
        game.Restart();
        // The error must be the first one logged. The pattern wants a line number but leaves its
        // value open, so rows may move in the table.
        Assert.Matches(@"^Configs/main/locations\(\d+\): .*'levelNumbr' not exists", game.Errors[0]);
    }

    [Fact]
    public void A_misspelt_socket_is_named()
    {
        game.ChangeContent("prefabs/Units/Drone.prefab.xml", "<FigureSocket />", "<FigureSocket socket=\"muzle\" />");
        game.Restart();
        // Puts the drone into the scene by hand, so that no mission has to bring one.
        game.Host.Assets.Load<Prefab>("prefabs/Units/Drone.prefab").Instantiate(game.Host.Scenes.Root);
        game.Run(1);
        Assert.Contains(game.Errors, error => error.StartsWith("Can't find bone - muzle"));
    }

    /// <summary>
    /// Text lets two states be compared at once, and a failed assertion shows which number moved.
    /// Defeats and wins are those of Mission_1_1 only, so a test that plays another mission would
    /// not see its own.
    /// </summary>
    string Record()
    {
        var data = game.Get<GameData>();
        var mission = data.Locations.Lookup.Get("Mission_1_1");
        data.Properties.TryGetInt(GameProperties.Ints.CampaignMissionStartCount, out var starts);
        return $"{starts} begun, {mission.Defeats.Value} lost, {mission.Completed.Value} won, {data.Currencies}";
    }
}
