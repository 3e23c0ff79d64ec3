/*
 * Random presses are followed by proof that the game still works. In each of six rounds Romp
 * presses and watches the payments, the monkey finds its way back, AssertTheHeroObeys tries the
 * controls if a location is open, and a new squad is sent into another mission for the next round.
 */
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.ECS.Components.Heroes;

namespace Game.Tests.Campaign;

public sealed class MonkeyTests
{
    const int Missions = 9;
    const int TeamSize = 5;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_was_pressed_the_game_can_be_played_on(int seed)
    {
        using var game = new WholeGame(seed);
        var monkey = new Monkey(game, seed);
        var heroKeys = game.Heroes.Values.Select(hero => hero.Key).ToArray();

        for (var round = seed; round < seed + 6; round++)
        {
            Romp(game, monkey);
            // Both seeds meet exactly one restart, in round 4, since they run through rounds 1 to
            // 6 and 2 to 7.
            if (round % 4 == 0)
                game.Restart();
            monkey.CalmDown();

            monkey.FindTheWayBack();
            if (game.Scene == SceneType.Location)
                AssertTheHeroObeys(game);
            Assert.Empty(game.Errors);

            monkey.FindTheWayBack();
            game.EnterHub();
            // The squads move on by three heroes and wrap around at the end of the list: round 1
            // takes indices 3 to 7 and enters mission 2.
            game.Recruit(Enumerable.Range(round * 3, TeamSize).Select(index => heroKeys[index % heroKeys.Length]));
            game.EnterMission($"Mission_1_{round % Missions + 1}");
        }
    }

    static void Romp(WholeGame game, Monkey monkey)
    {
        var (bucks, payments) = (game.Get<CurrenciesModel>().Get("Bucks"), 0);
        for (var i = 0; i < 100; i++)
        {
            var before = bucks.Amount;
            monkey.Act();
            // Counts how often the bucks rise outside the hub. Being in the hub sets the count
            // back to zero, so each battle may pay once.
            payments = game.Scene == SceneType.Hub ? 0 : payments + (bucks.Amount > before ? 1 : 0);
            Assert.True(payments <= 1, "A battle paid twice.");
        }
    }

    static void AssertTheHeroObeys(WholeGame game)
    {
        game.Switch(GameProperties.Booleans.PlayerAutoAim, false);
        var played = game.World.Filter.With<HeroSelectedMarker>().Without<HeroDeadMarker>();
        var (aiming, ducking) = (played.With<HeroStates.Aiming>().Build(), played.Without<HeroStates.Aiming>().Build());

        game.Point(PointerAction.Press, game.Screen.Size / 2);
        // The wait also ends when the pause button is gone, so a battle that finishes meanwhile is
        // not taken for a hero who disobeys.
        game.RunUntil(() => !aiming.IsEmpty || !game.Sees("pause"), seconds: 12);
        game.Point(PointerAction.Release, game.Screen.Size / 2);
        game.RunUntil(() => !ducking.IsEmpty || !game.Sees("pause"), seconds: 12);
        game.RunUntil(() => game.Host.Clock.TimeScale == 1, seconds: 12);
    }
}
