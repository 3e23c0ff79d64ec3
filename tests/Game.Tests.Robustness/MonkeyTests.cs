/*
 * Lets a Monkey press at random, in the course of battles and at chosen moments, and then checks
 * that the game can still be played. After each bout the monkey calms down and finds the way back,
 * AssertTheHeroObeys makes the hero aim and duck where there is a battle to play, and the error
 * list must be empty. The first test moves through several battles with changing teams, the second
 * uses Await to bring a battle to a named moment first. Romp also watches the Bucks, so that no
 * battle pays twice.
 */
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Velmora;

namespace Game.Tests.Robustness;

public sealed class MonkeyTests
{
    const int TeamSize = 5;

    // Each run sees all kinds of battle.
    static readonly string[] Places =
        ["Mission_1_9", "Mission_1_7", "Special_Order_Helicopter", "Mission_1_4", "EndlessTowerUnitTypes1", "Special_Order_Mirage"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_was_pressed_the_game_can_be_played_on(int seed)
    {
        using var game = new WholeGame(seed);
        var monkey = new Monkey(game, seed);
        // Copied as plain keys, which stay usable after the restarts below.
        var heroKeys = game.Heroes.Values.Select(hero => hero.Key).ToArray();

        // Six rounds in a row enter the six places once each, beginning with Places[seed]. With
        // either seed only round 4 restarts the game.
        for (var round = seed; round < seed + 6; round++)
        {
            Romp(game, monkey);
            if (round % 4 == 0)
                game.Restart();
            monkey.CalmDown();

            monkey.FindTheWayBack();
            // The hero is tried only in the Location scene here. Other scenes are simply left
            // again.
            if (game.Scene == SceneType.Location)
                AssertTheHeroObeys(game);
            Assert.Empty(game.Errors);

            monkey.FindTheWayBack();
            game.EnterHub();
            // The team moves on by three keys a round and wraps around at the end of the list:
            // round 1 takes the indexes 3 to 7 and round 2 takes 6 to 10.
            game.Recruit(Enumerable.Range(round * 3, TeamSize).Select(index => heroKeys[index % heroKeys.Length]));
            game.EnterMission(Places[round % Places.Length]);
        }
    }

    [Theory]
    [InlineData("Mission_1_4", "on the way")]
    [InlineData("Mission_1_4", "behind the last bullet")]
    [InlineData("Mission_1_7", "behind a bullet")]
    [InlineData("Special_Order_Helicopter", "at an introduction")]
    [InlineData("Special_Order_Helicopter", "when the boss lies there")]
    [InlineData("Mission_1_2", "at the end")]
    [InlineData("EndlessTowerUnitTypes1", "at the end")]
    public void Whatever_is_pressed_while_the_game_shows_something_it_can_be_played_on(string place, string moment)
    {
        using var game = new WholeGame(preset: "middle");
        for (var seed = 1; seed <= 6; seed++)
        {
            game.EnterMission(place);
            Await(moment, game);
            // Between 7 and 42 frames, so that each seed starts pressing at another point of the
            // same moment.
            game.RunFrames(seed * 7);
            var monkey = new Monkey(game, seed);
            for (var i = 0; i < 12; i++)
                monkey.Act();

            monkey.CalmDown();
            monkey.FindTheWayBack();
            if (game.Scene != SceneType.Hub)
                AssertTheHeroObeys(game);
            Assert.Empty(game.Errors);
            monkey.FindTheWayBack();
            game.EnterHub();
        }
    }

    /// <summary>
    /// Brings the battle just entered to the named moment. A name without a case of its own, such
    /// as "at the end", falls to the default, which wins the battle.
    /// </summary>
    static void Await(string moment, WholeGame game)
    {
        var hud = game.Get<MainMenuStateModel>();
        var near = game.World.Filter.With<UnitFromCurrentPatrolZoneMarker>().Build();
        // Introductions count as shown unless one is wanted, because they would interrupt the way
        // to the other moments.
        hud.UnitIntroShown = moment != "at an introduction";
        switch (moment)
        {
            case "on the way":
                game.RunUntil(() => !near.IsEmpty);
                game.FellEnemies(near);
                game.RunUntil(() => !game.World.Filter.With<HeroStates.Patrol>().Build().IsEmpty);
                break;
            case "behind the last bullet":
                game.RunUntil(() => !near.IsEmpty);
                // Those outside the current patrol zone fall first, so that the ones nearby are
                // the last and the bot's shots can end the battle.
                game.FellEnemies(game.World.Filter.With<UnitComponent>().Without<UnitFromCurrentPatrolZoneMarker>().Build());
                game.RunUntil(() => !hud.HudIsVisible, seconds: 90, beforeEachFrame: new Bot(game).Act);
                break;
            case "behind a bullet":
                game.Tap("scope");
                game.RunUntil(() => !hud.HudIsVisible, beforeEachFrame: new Sniper(game) { LeastHits = 1 }.Act);
                break;
            case "at an introduction":
                // The transaction covers only the loop and is closed before the game runs on.
                using (game.Get<IUserDataService>().Root.BeginTransactionScope("Forget all introductions"))
                    foreach (var spawn in game.Get<UnitSpawnsModel>().Values)
                        spawn.Data.IntroShown.Value = false;
                game.RunUntil(() => game.Sees("close"));
                break;
            case "when the boss lies there":
                game.Run(2);
                game.FellEnemies();
                break;
            default:
                game.Run(1);
                game.WinBattle();
                break;
        }
    }

    static void Romp(WholeGame game, Monkey monkey)
    {
        var (bucks, payments) = (game.Get<CurrenciesModel>().Get("Bucks"), 0);
        for (var i = 0; i < 100; i++)
        {
            var before = bucks.Amount;
            monkey.Act();
            // Counts the acts since the last stay in the hub that left more Bucks than before. The
            // hub sets it back to 0, because money that comes in there is not the pay of a battle.
            payments = game.Scene == SceneType.Hub ? 0 : payments + (bucks.Amount > before ? 1 : 0);
            Assert.True(payments <= 1, "A battle paid twice.");
        }
    }

    static void AssertTheHeroObeys(WholeGame game)
    {
        // With auto aim the hero could aim without being told to, and the check would prove
        // nothing.
        game.Switch(GameProperties.Booleans.PlayerAutoAim, false);
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        var played = game.World.Filter.With<HeroSelectedMarker>().Without<HeroDeadMarker>();
        // The selected heroes who are alive, split by whether they are aiming. Pressing has to
        // fill the first group, letting go the second.
        var (aiming, ducking) = (played.With<HeroStates.Aiming>().Build(), played.Without<HeroStates.Aiming>().Build());

        // A sniper stays at the scope until the player switches it off.
        var usesScope = game.Scene == SceneType.StealthPuzzle;
        if (!usesScope)
            game.Point(PointerAction.Press, game.Screen.Size / 2);
        else if (aiming.IsEmpty)
            game.Tap("scope");
        // Ends too when "pause" is out of sight, so that a battle which is over by then does not
        // hold up the check.
        game.RunUntil(() => !aiming.IsEmpty || !game.Sees("pause"), seconds: 12);
        if (!usesScope)
            game.Point(PointerAction.Release, game.Screen.Size / 2);
        else if (game.Sees("scope"))
            game.Tap("scope");
        game.RunUntil(() => !ducking.IsEmpty || !game.Sees("pause"), seconds: 12);
        // Whatever slowed or stopped the time must have let go of it before the game counts as
        // playable.
        game.RunUntil(() => game.Host.Clock.TimeScale == 1, seconds: 12);
    }
}
