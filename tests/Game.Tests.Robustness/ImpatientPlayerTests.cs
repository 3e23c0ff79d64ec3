/*
 * Plays battles with badly timed input: the back key hammered all the way through, a hero falling
 * between two patrol zones, aim taken while the alarm is raised, and a victory that coincides with
 * the end of the time. Each test steers one game by waiting for a state, doing the awkward thing
 * in that moment, and then checking that the battle still comes to a single proper end or goes on
 * as it should. Errors are checked for all of them in Dispose.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Navigation;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Units;
using Velmora;

namespace Game.Tests.Robustness;

/// <summary>Battles in the wrong order: too early, too late, twice, and two ends at once.</summary>
public sealed class ImpatientPlayerTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    public void Dispose()
    {
        // Shut down before the check, so that errors on the way out count too.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Mission_1_2")]
    [InlineData("Mission_1_4")]
    [InlineData("Mission_1_7")]
    [InlineData("Special_Order_Mirage")]
    [InlineData("EndlessTowerUnitTypes1")]
    public void Whoever_hammers_on_the_back_key_from_the_hub_to_the_result_and_home_gets_through(string place)
    {
        game.Execute(new RequestEnterLocationCommand(place));
        game.RunUntil(() => game.Scene != SceneType.Hub, beforeEachFrame: Hammer);
        // Measured in unscaled time, because the hammering may pause the game and scaled time
        // would then stand still.
        var end = game.Host.Clock.UnscaledTime + 2;
        game.RunUntil(() => game.Host.Clock.UnscaledTime > end, beforeEachFrame: Hammer);
        game.Run(1);
        // After the hammering the game may be paused or not, so the key is pressed once more only
        // if it is still running.
        if (!game.Host.Clock.IsPaused)
            game.Back();

        // Twice, before the menu is gone.
        game.RunUntil(() => game.Sees("Continue"));
        // The place is kept, because the second click has to land there even if the button is
        // already going away.
        var way = game.Host.FindOnScreen("Continue")!.Value;
        game.Click(way);
        game.Click(way);
        game.RunUntil(() => game.Sees("pause") && App.ExecutingFlow == null);
        // The second click must not have paused the game again or changed its speed.
        Assert.Equal(1, game.Host.Clock.TimeScale);
        game.Run(1);

        game.WinBattle();
        game.RunUntil(() => game.Scene == SceneType.Hub && App.ExecutingFlow == null, seconds: 60, beforeEachFrame: () =>
        {
            Hammer();
            // The hammering can open the pause menu at any time, and the battle would never reach
            // its result behind it.
            if (game.Host.Clock.IsPaused && game.Sees("Continue"))
                game.Tap("Continue");
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    [InlineData(90)]
    public void A_hero_who_falls_on_the_way_has_lost(int frames)
    {
        game.EnterMission("Mission_1_4");
        var near = game.World.Filter.With<UnitFromCurrentPatrolZoneMarker>().Build();
        game.RunUntil(() => !near.IsEmpty);
        game.FellEnemies(near);
        game.RunUntil(() => !game.World.Filter.With<HeroStates.Patrol>().Build().IsEmpty);
        // Counted from the moment the hero sets out, so 0 is a fall at the very start and 90 one
        // well under way.
        game.RunFrames(frames);

        game.DefeatSquad();

        game.Tap("close");
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub && game.Sees("start"));
        // Exactly one defeat is counted, and the speed of the game is back to normal.
        Assert.Equal((1, 1f), (game.Location.Data.Defeats.Value, game.Host.Clock.TimeScale));
    }

    [Fact]
    public void Whoever_takes_aim_while_the_alarm_is_raised_opens_fire_and_ducks_when_they_let_go()
    {
        game.EnterMission("Mission_1_4");
        var near = game.World.Filter.With<UnitFromCurrentPatrolZoneMarker>().Build();
        game.RunUntil(() => !near.IsEmpty);
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        game.Run(0.5f);
        var (shots, hero) = (0, game.World.Filter.With<HeroSelectedMarker>().Build().First());
        // Subscribed before the alarm can be raised, so no early shot is missed. Shots of other
        // units are not counted.
        game.World.Events<WeaponShotEvent>().Subscribe(seen =>
        {
            foreach (var shot in seen)
                shots += shot.WeaponEntityId == hero ? 1 : 0;
        });

        // A single point of damage in the hero's name is enough to make the enemies notice.
        game.World.Requests<UnitDamageRequest>().Publish(new(near.First(), hero, Entity.Invalid, Entity.Invalid, 1, Vector3.Zero));
        game.RunUntil(() => game.Location.AlarmRaised, seconds: 6);
        new Bot(game).FightUntil(() => shots > 0, longestSeconds: 5);

        game.RunUntil(() => game.World.Filter.With<HeroStates.Aiming>().Build().IsEmpty, seconds: 3);
    }

    [Fact]
    public void When_the_last_collector_falls_as_the_time_ends_the_riddle_is_solved()
    {
        game.EnterMission("Mission_1_7");
        game.Tap("scope");
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        game.Run(1);
        game.Location.AlarmRaised = true;
        game.Run(2);
        // Shorter than a frame, and no frame runs before the enemies are felled, so both ends of
        // the battle meet in the next one.
        game.Location.StealthPuzzleTimer = 0.001f;
        game.FellEnemies();
        game.RunUntil(() => game.Sees("leave"));
        game.Point(PointerAction.Release, Vector2.Zero);

        game.Tap("leave");

        game.RunUntil(() => game.Scene == SceneType.Hub && game.Sees("start"));
        // The victory has to win: the place is completed and no defeat is noted beside it.
        Assert.Equal((true, false), (game.Location.IsCompletedOnce, game.Location.DefeatedOnce));
    }

    void Hammer()
    {
        // The key comes on every fifth frame, which leaves the game four frames to react between
        // two presses.
        if (game.Host.Clock.FrameCount % 5 == 0)
            game.Host.Input.AddBack();
    }
}
