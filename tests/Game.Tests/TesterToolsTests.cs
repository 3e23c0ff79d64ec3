/*
 * Tries the tools for testers: prepared games, the choice among them at the start, and the cheats
 * in the debug console. The tests use the mouse where a tester would, and Press opens the console
 * and scrolls to a row. Afterwards they look at the models to see whether the cheat or the
 * prepared game had its effect.
 */
using Engine.Assets;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.MainTabs;
using Velmora;
using Velmora.Cheats;
using Velmora.GameProperties;

namespace Game.Tests;

public sealed class TesterToolsTests
{
    [Theory]
    [InlineData("hub", 3, 4, 0)]
    [InlineData("middle", 13, 12, 40)]
    [InlineData("late", null, null, 500)]
    public void A_prepared_game_opens_in_the_hub(string preset, int? mission, int? heroes, int items)
    {
        using var game = new WholeGame(preset: preset);
        game.RunUntil(() => game.Sees("start"));
        // Null stands for everything there is: "late" must be at the last mission and have all
        // heroes unlocked.
        Assert.Equal(
            (mission ?? game.LastMission.LevelNumber, heroes ?? game.Heroes.Values.Count, items),
            (game.Get<CampaignsModel>().Current!.Current!.LevelNumber, game.Heroes.UnlockedValues.Length, game.Get<ReceivedItemsModel>().Values.Count));
        // For "hub" the expected value is false: at least one tab must still be locked or waiting
        // to show its unlocking.
        Assert.Equal(preset != "hub", game.Get<MainTabsModel>().AllValues.All(tab => tab is { IsUnlocked: true, ShowUnlock: false }));
        Assert.False(game.Sees("debug"));
        Assert.Empty(game.Get<DebugConsole>().Actions);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_tester_chooses_a_prepared_game_once_at_the_start()
    {
        using var game = new WholeGame(debug: true);
        // The first launch makes the prepared games, and the second one below opens what lies in
        // the presets folder. That second start must arrive without another choice being made.
        game.Relaunch(preparedGames: PreparedGames.MakeAll);
        game.RunUntil(() => game.Sees("User Data"));
        game.Run(0.5f);
        game.Tap("UserDataPresets/middle");
        game.Back();
        game.Arrive();
        Assert.Equal(12, game.Heroes.UnlockedValues.Length);

        game.Relaunch(preparedGames: data => new AssetStore(data.File("presets")));
        game.Arrive();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Every_cheat_can_be_pressed_with_the_mouse()
    {
        using var game = new WholeGame(preset: "middle", debug: true);
        game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, 15));
        var data = game.Get<GameData>();
        // Remembered now, because the cheats raise it while the loop runs.
        var floor = data.EndlessTowers.Level.Value;
        foreach (var cheat in game.Get<DebugConsole>().Actions)
        {
            Press(game, cheat.Name);
            // Some open a list of their own.
            while (App.Current.GetNavigator(AppNavigatorType.System).RouteCount > 1)
            {
                game.Back();
                game.Run(0.5f);
            }
            // The next cheat needs the console's button within reach, so the loop waits for a
            // quiet hub and taps away each "Continue" on the way there.
            game.RunUntil(() => game.Sees("start") && App.ExecutingFlow == null, beforeEachFrame: () => game.TapIfSeen("Continue"));
        }

        Assert.Equal((game.Heroes.Values.Count, floor + 101, 15), (game.Heroes.UnlockedValues.Length, data.EndlessTowers.Level.Value, game.Get<CampaignsModel>().Current!.Current!.LevelNumber));
        // The prepared game brings 40 items, and the cheats add five for each item of the table:
        // with 10 in the table that would be 40 + 5 * 10 = 90.
        Assert.Equal(40 + 5 * game.Get<GameDef>().Items.Items.Count, game.Get<ReceivedItemsModel>().Values.Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Cheats_hurt_heroes_through_their_cover_and_numbers_can_be_halves()
    {
        using var game = new WholeGame(debug: true);
        var played = game.Heroes.Selected!;
        Press(game, "DamageToUnitsMultiplier");
        game.Run(0.5f);
        for (var i = 0; i < 5; i++)
            game.Tap("-0.1");
        // Five steps of 0.1 down from 1. The comparison is exact, so rounding errors must not pile
        // up over the taps.
        Assert.Equal(0.5f, game.Get<GamePropertiesModel>().Get(GameProperties.Float.DamageToUnitsMultiplier));
        game.Back();
        game.Back();
        game.Run(0.5f);

        // The hero's defence reduces the first hit.
        Press(game, "Kill selected hero");
        // The console is still open at this row, so a plain tap is enough for the second hit.
        game.Tap("Kill selected hero");
        game.RunUntil(() => played.IsDead, seconds: 0.1f);
        // The rest of the team must have come through: the cheat is for the selected hero alone.
        Assert.Single(game.Heroes.CurrentSessionPlayerTeam, hero => hero.IsDead);
    }

    [Fact]
    public void A_tester_who_jumps_out_of_a_pause_comes_to_a_hub_that_moves()
    {
        using var game = new WholeGame(preset: "middle", debug: true);
        game.EnterMission("Mission_1_2");
        game.Tap("pause");
        // The jump has to start from a clock that stands still. A pause carried over into the hub
        // would keep the flows below from ending.
        game.RunUntil(() => game.Host.Clock.IsPaused);
        Press(game, "Move to next Campaign");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        game.Back();
        game.Tap("Continue"); // to the next chapter
        game.Tap("Heroes");
        game.RunUntil(() => game.Get<MainTabsModel>().SelectedTab!.Key == CoreConstants.MainTabs.HEROES && App.ExecutingFlow == null);
        Assert.Empty(game.Errors);
    }

    // Opens the console and drags its list up until the row is there.
    static void Press(WholeGame game, string row)
    {
        game.Tap("debug");
        game.Run(0.5f);
        for (var drags = 0; !game.Sees(row); drags++)
        {
            // After 20 drags the row counts as absent, and the failure names it instead of looping
            // for ever.
            Assert.True(drags < 20, row);
            game.Point(PointerAction.Press, new(540, 200));
            // The pointer moves 45 a step for 20 steps, from 200 to 1100, and stays there for the
            // last 10. It is at rest when it lets go.
            for (var step = 1; step <= 30; step++)
                game.Point(PointerAction.Move, new(540, 200 + 45 * Math.Min(step, 20)));
            game.Point(PointerAction.Release, new(540, 1100));
            game.Run(0.5f);
        }
        game.Tap(row);
    }
}
