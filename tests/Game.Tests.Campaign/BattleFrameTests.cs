/*
 * Plays whole battles through the screen and the models to check entering, pausing, winning,
 * losing and leaving for the different scene types. Enter brings the game into a scene of the
 * wanted kind, and a test then forces the outcome through the timer, the squad or the enemies'
 * health. LeaveResult walks through the result screens back to the start screen, and the saved
 * data is compared with what it was before. It must be called after the outcome is settled,
 * because it waits for the result to appear.
 */
using Game.Domain;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Velmora.Numerics;

namespace Game.Tests.Campaign;

/// <summary>What all kinds of battle have in common.</summary>
public sealed class BattleFrameTests : IDisposable
{
    const string Tower = "EndlessTowerUnitTypes1";
    const string Boss = "Special_Order_Helicopter";

    readonly WholeGame game = new(preset: "middle");

    public void Dispose()
    {
        game.Dispose();
        // Checked after the game has been taken down, so errors raised while closing fail the test
        // too.
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(SceneType.Location)]
    [InlineData(SceneType.Tower)]
    [InlineData(SceneType.SpecialOrders)]
    [InlineData(SceneType.Stealth)]
    [InlineData(SceneType.StealthPuzzle)]
    public void The_player_can_change_the_hero_pause_and_leave(SceneType kind)
    {
        Enter(kind);
        // Nothing else happens, so no command brings an update about.
        game.Switch(GameProperties.Booleans.DisableShooting, true);
        game.RunFrames(2);

        var other = game.Heroes.CurrentSessionPlayerTeam.First(hero => !hero.IsSelected);
        game.Get<MainMenuStateModel>().RequestHero(other.Guid);
        // The short limit matters: the request itself has to bring the change about, since no
        // shooting triggers an update.
        game.RunUntil(() => other.IsSelected, seconds: 0.3f);
        game.Run(0.5f);

        // Back works as a switch here: the first press pauses the clock and the second lets it run
        // again.
        game.Back();
        game.RunUntil(() => game.Host.Clock.IsPaused, seconds: 0.05f);
        game.Run(0.5f);
        game.Back();
        Assert.False(game.Host.Clock.IsPaused);

        game.LeaveBattle();
        game.RunUntil(() => game.Sees("start"));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_tower_is_held_until_the_time_is_up(bool holds, int floorsUp)
    {
        // The holder is kept and read again after the battle, while the plain number beside it
        // preserves the floor from before.
        var floor = game.Get<GameData>().EndlessTowers.Level;
        var before = floor.Value;
        Enter(SceneType.Tower);
        // A tower is won by lasting, so shortening the time left leads to victory without a fight.
        if (holds)
            game.Location.LevelTimeCounter = 0.2f;
        else
            game.DefeatSquad();
        LeaveResult(holds);
        Assert.Equal(before + floorsUp, floor.Value);
        Assert.NotNull(game.Get<EndlessTowersModel>().Current);
    }

    [Fact]
    public void A_special_order_is_never_lost_and_is_recorded_before_its_result_is_shown()
    {
        BigDouble Tickets() => game.Balance("Boss_Ticket");
        Enter(SceneType.SpecialOrders);
        // Read after entering, so the ticket must be charged during the battle or at its end and
        // not at the door.
        var tickets = Tickets();
        game.DefeatSquad();
        game.RunUntil(() => game.Sees("leave"));
        Assert.False(game.Sees("Mission failed"));
        // The game is killed while the result is still on screen. The ticket is gone afterwards
        // only if it was saved before that point.
        game.RestartAfterKill();
        Assert.Equal(tickets - 1, Tickets());
    }

    [Theory]
    [InlineData(SceneType.Stealth, true)]
    [InlineData(SceneType.Stealth, false)]
    [InlineData(SceneType.StealthPuzzle, true)]
    [InlineData(SceneType.StealthPuzzle, false)]
    public void A_quiet_mission_is_won_when_all_who_came_are_down(SceneType kind, bool wins)
    {
        game.EnterMission(game.Get<LocationsModel>().Values.First(location => location.SceneType == kind).Key);
        var units = game.Get<AliveUnitsModel>();
        // Before anyone has arrived there would be nobody whose health could be set to zero.
        game.RunUntil(() => units.Values.Length > 0);
        var (won, lost) = (game.Location.Data.Completed.Value, game.Location.Data.Defeats.Value);
        if (wins)
            foreach (var unit in units.Values.Where(static unit => !unit.IsCivilian))
                unit.CurrentHealth = 0;
        else if (kind == SceneType.Stealth)
            game.DefeatSquad();
        else
            game.Location.StealthPuzzleTimer = 0;
        // The kinds are lost in different ways: stealth through the defeat of the squad, the
        // puzzle by its timer reaching zero.
        LeaveResult(wins);
        Assert.Equal(wins ? (won + 1, lost) : (won, lost + 1), (game.Location.Data.Completed.Value, game.Location.Data.Defeats.Value));
    }

    void Enter(SceneType kind)
    {
        const string Mission = "Mission_1_13";
        if (kind is SceneType.Stealth or SceneType.StealthPuzzle)
        {
            // The mission is turned into a quiet one by adding fields below its key. The game is
            // restarted afterwards so that it loads the changed content.
            game.ChangeContent("Configs/main/locations.txt", $"key: \"{Mission}\"", $"key: \"{Mission}\"\nscene_type: \"{kind}\"\ncustom_team: \"Campaign_Team\"");
            // A minute between arrivals keeps further enemies from coming during the short test.
            game.ChangeContent("Configs/main/locations.txt", "spawn_frequency: 1.7", "spawn_frequency: 60");
            game.Restart();
        }
        game.EnterMission(kind switch { SceneType.Tower => Tower, SceneType.SpecialOrders => Boss, _ => Mission });
        Assert.Equal(kind, game.Scene);
    }

    void LeaveResult(bool isVictory)
    {
        // A defeat shows a screen of its own that has to be closed before the result with its
        // leave button appears.
        if (!isVictory)
            game.Tap("close");
        game.RunUntil(() => game.Sees("leave"), seconds: 15);
        Assert.Equal(isVictory, game.Sees("Victory!"));
        game.Tap("leave");
        game.RunUntil(() => game.Sees("start"));
    }
}
