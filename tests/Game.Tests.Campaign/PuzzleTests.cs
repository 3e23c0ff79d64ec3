/*
 * Plays the stealth puzzle missions inside a running WholeGame, from entering a mission to the
 * result screen or back to the hub. A test enters a mission, lets a Sniper helper do the shooting
 * or taps and points by itself, and waits with RunUntil until the game shows a text, a button or a
 * state. Theories take their missions from Riddles. xUnit builds a new instance for each test
 * case, so no game state passes between cases, and Dispose ends each case by asserting that the
 * game gathered no errors.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Projectiles;
using Game.ECS.Events.Weapons;
using Game.ECS.Systems.Aiming;
using Game.UI.Views.Overlays;

namespace Game.Tests.Campaign;

/// <summary>One sniper on a roof, two of the Rustguard in a crowd.</summary>
public sealed class PuzzleTests : IDisposable
{
    const string Market = "Mission_1_7";

    readonly WholeGame game = new(preset: "hub");

    public static TheoryData<string> Riddles => [Market, "Mission_2_8", "Mission_3_12", "Mission_4_8", "Mission_5_3", "Mission_6_12"];

    public void Dispose()
    {
        // The list of errors is read after the game is disposed, so an error that disposal itself
        // adds fails the test as well.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_player_sets_out_from_the_hub_solves_the_riddle_with_one_shot_and_is_paid()
    {
        // Completing missions 3 to 6 by command makes Mission_1_7 the next one the hub offers,
        // which the assertion after SetOut confirms.
        foreach (var mission in (int[])[3, 4, 5, 6])
            game.Execute(new CompleteLocationCommand($"Mission_1_{mission}"));
        var player = new OrdinaryPlayer(game) { TrainsHeroes = false };
        player.ReturnToHub();
        player.SetOut();
        Assert.Equal(Market, game.Location.Key);
        // Read before the fight, while the reward is still unpaid: 100 Bucks and a reward of 50
        // make 150 the expected balance.
        var expected = game.Balance("Bucks") + game.Location.CurrencyRewards["Bucks"];
        var shots = CountShots();

        Assert.True(player.Fight().IsWon);

        // Completion and payment are compared once the result can be left, not at the moment of
        // the hit.
        game.RunUntil(() => game.Sees("leave"));
        Assert.Equal((1, true, expected), (shots.Count, game.Location.IsCompletedOnce, game.Balance("Bucks")));
        player.ReturnToHub();
    }

    /// <summary>
    /// The loan shows in the second value: the hero is selected and alone in the team although she
    /// is not unlocked.
    /// </summary>
    [Theory]
    [MemberData(nameof(Riddles))]
    public void Whoever_has_yet_to_call_Veil_is_lent_her_as_she_comes_and_any_hit_of_hers_is_enough(string mission)
    {
        game.EnterMission(mission);
        Assert.Equal(("Hero_Veil", false, 1), (game.Heroes.Selected!.Key, game.Heroes.Selected.IsUnlocked, game.Heroes.CurrentSessionPlayerTeam.Length));

        Assert.True(new Sniper(game).Solve());
    }

    [Fact]
    public void The_sniper_has_a_status_bar_like_every_played_hero()
    {
        game.EnterMission(Market);
        game.Run(1);
        Assert.Single(game.Shown(), static element => element.Get<HeroStatusBarWorldView>() != null);
    }

    [Fact]
    public void A_newcomer_is_told_the_riddle_then_how_to_shoot_until_they_have_held_their_breath()
    {
        game.EnterMission(Market);
        // The time limits carry the checks here, as no assertion follows. The press below is held
        // and not released, so the second tip has to go away during the hold.
        game.RunUntil(() => game.Reads("TUTORIAL_Tutorial_3_Puzzle_Tip"), seconds: 1);

        game.Tap("scope");
        game.RunUntil(() => game.Reads("TUTORIAL_Tutorial_3_Puzzle_Tip_Aiming"), seconds: 1);
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        game.RunUntil(() => !game.Reads("TUTORIAL_Tutorial_3_Puzzle_Tip_Aiming"), seconds: 5);
    }

    [Fact]
    public void A_press_turns_the_sight_to_whoever_is_under_the_mouse_until_the_eye_is_at_the_scope()
    {
        game.EnterMission(Market);
        var hero = game.World.Filter.With<HeroSelectedMarker>().Build().First();
        var (aims, people) = (game.World.Store<HeroAimFromInputComponent>(), game.World.Filter.With<UnitComponent>().Build());
        var (sights, lines, pointing) = (game.Get<HeroSights>(), game.Get<LinesOfFire>(), game.Get<HeroPointingSystem>());
        game.RunUntil(() => game.Sees("scope"));
        foreach (var person in people)
        {
            // PlaceOf may give null, and then Value throws and fails the test. Otherwise its
            // canvas place is turned into screen coordinates, and the click there must bring the
            // sight within 60 of the same body.
            game.Click(game.Host.Canvas.ToScreen(pointing.PlaceOf(hero, lines.PointOf(person, AimSpot.Body))!.Value));
            Assert.InRange(sights.WayTo(hero, lines.PointOf(person, AimSpot.Body)).Length(), 0, 60);
        }

        game.Tap("scope");
        game.Run(1);
        // With the scope up, a press away from the middle must no longer turn the sight. The aim
        // may still drift by up to 40 in the 0.3 seconds.
        var before = aims.Get(hero).screenPosition;
        game.Point(PointerAction.Press, game.Screen.Size * 0.3f);
        game.Run(0.3f);
        Assert.InRange(Vector3.Distance(before, aims.Get(hero).screenPosition), 0, 40); // the breath
    }

    [Fact]
    public void The_scope_is_lowered_at_once()
    {
        game.EnterMission(Market);
        var aiming = game.World.Filter.With<HeroStates.Aiming>().Build();
        game.Tap("scope");
        game.RunUntil(() => !aiming.IsEmpty, seconds: 1);
        // One more second of aiming passes first, so that the second tap meets a steady scope. The
        // limit of 0.2 seconds on the last wait is the check itself.
        game.Run(1);
        game.Tap("scope");
        game.RunUntil(() => aiming.IsEmpty, seconds: 0.2f);
    }

    [Fact]
    public void After_the_last_bullets_camera_comes_the_result_and_not_the_score()
    {
        game.EnterMission(Market);
        Assert.True(new Sniper(game).Solve());

        var (hud, cameBack) = (game.Get<MainMenuStateModel>(), false);
        // The HUD is looked at first in every check, and cameBack keeps a true once it has one.
        // The wait therefore ends either with the HUD in view, which fails the test, or with the
        // result in view and cameBack still false.
        game.RunUntil(() => (cameBack |= hud.HudIsVisible) || game.Sees("leave"));

        Assert.False(cameBack);
    }

    [Theory]
    [MemberData(nameof(Riddles))]
    public void The_barrel_is_another_way_while_only_the_right_ones_are_near(string mission)
    {
        game.EnterMission(mission);

        Assert.True(new Sniper(game) { UsesBarrel = true }.Solve());
    }

    [Theory]
    [MemberData(nameof(Riddles))]
    public void A_neighbour_in_the_way_loses_the_mission_and_the_screen_says_so(string mission)
    {
        game.EnterMission(mission);

        Assert.False(new Sniper(game) { IsCareless = true }.Solve());

        // Waits for the text that names the reason, as another kind of defeat shows another text.
        // The return to the hub at the end proves that the failed mission can be left.
        game.RunUntil(() => game.Reads("MISSION_FAILED_Civilian"));
        Assert.True(game.Location.DefeatedOnce);
        new OrdinaryPlayer(game).ReturnToHub();
    }

    [Theory]
    [MemberData(nameof(Riddles))]
    public void An_alarm_sends_people_running_and_nobody_is_suddenly_elsewhere(string mission)
    {
        game.EnterMission(mission);
        game.Run(1);
        var (people, places) = (game.World.Filter.With<UnitComponent>().Build(), new Dictionary<Entity, Vector3>());
        // Raises the alarm without a shot: the event of a projectile that arrived is queued for
        // the next frame, with the selected hero as its second entity.
        game.World.Events<ProjectileReachedEvent>().NextFrame(new(Entity.Invalid, game.World.Filter.With<HeroSelectedMarker>().Build().First()));

        game.RunUntil(() => game.Location is { AlarmRaised: true, StealthPuzzleTimer: < 1 }, beforeEachFrame: () =>
        {
            foreach (var person in people)
            {
                var place = game.World.Store<UnitComponent>().Get(person).position;
                // A person seen for the first time has no earlier place, so the present one stands
                // in and the distance is 0. After that a step from 2.0 to 2.2 between two frames
                // passes, and one from 2.0 to 2.5 fails.
                Assert.InRange(Vector3.Distance(places.GetValueOrDefault(person, place), place), 0, 0.3f);
                places[person] = place;
            }
        });
    }

    [Fact]
    public void The_first_hit_gives_ten_seconds_and_then_the_others_are_gone()
    {
        game.EnterMission(Market);
        var sniper = new Sniper(game) { LeastHits = 1 };
        sniper.FireOnce();
        game.RunUntil(() => game.Location.AlarmRaised, seconds: 10);
        // Time is taken when the alarm is noticed. With an alarm at second 4, the text of the
        // escape must come between seconds 14 and 17.
        var alarm = game.Host.Clock.Time;

        game.RunUntil(() => game.Reads("MISSION_FAILED_Escape"));

        Assert.InRange(game.Host.Clock.Time - alarm, 10, 13);
        Assert.True(game.Location.DefeatedOnce);
    }

    [Fact]
    public void Neither_automatic_fire_nor_a_button_let_go_over_bare_ground_gives_the_sniper_away()
    {
        game.EnterMission(Market);
        var shots = CountShots();
        game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        game.Switch(GameProperties.Booleans.PlayerAutoCast, true);
        game.Tap("scope");
        game.RunUntil(() => !game.World.Filter.With<AimingMarker>().Build().IsEmpty, seconds: 3);

        // The lower end of what the scope can see is the foot of the house.
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        // A move of 5000 goes far past the lower limit of the view, so the sight ends at that
        // limit whatever the size of the screen.
        game.Point(PointerAction.Move, game.Screen.Size / 2 - new Vector2(0, 5000));
        game.Run(1);
        game.Point(PointerAction.Release, game.Screen.Size / 2);
        // Twenty seconds give automatic aiming and casting time to fire, if they were going to.
        game.Run(20);

        Assert.Equal((0, false), (shots.Count, game.Location.AlarmRaised));
    }

    [Fact]
    public void A_pause_in_the_scope_keeps_the_riddle_as_it_is_and_leaving_records_nothing()
    {
        game.EnterMission(Market);
        game.Tap("scope");
        game.Run(1);
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        // The pause begins while the button is held, and the button is let go during the pause.
        // After going on, the hero must still be aiming, in the same scene and with the clock
        // running.
        game.Back();
        game.RunUntil(() => game.Host.Clock.IsPaused);
        game.Point(PointerAction.Release, game.Screen.Size / 2);
        game.Run(0.5f);
        game.Back();
        game.Run(1);
        Assert.Equal((SceneType.StealthPuzzle, false, 1), (game.Scene, game.Host.Clock.IsPaused, game.World.Filter.With<AimingMarker>().Build().Count));

        game.LeaveBattle();
        game.RunUntil(() => game.Sees("start"));

        // Both flags are read back in the hub, so leaving counts neither as a defeat nor as a win.
        Assert.Equal((false, false), (game.Location.DefeatedOnce, game.Location.IsCompletedOnce));
    }

    /// <summary>
    /// Hands back a list that goes on growing with each batch of shot events. Call it before the
    /// shooting starts and read Count afterwards, since earlier shots are missing from it.
    /// </summary>
    List<WeaponShotEvent> CountShots()
    {
        var shots = new List<WeaponShotEvent>();
        game.World.Events<WeaponShotEvent>().Subscribe(seen => shots.AddRange(seen));
        return shots;
    }
}
