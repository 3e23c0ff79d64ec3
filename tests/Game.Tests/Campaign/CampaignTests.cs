using Game.Domain.Definitions;
using Xunit.Abstractions;

namespace Game.Tests.Campaign;

public sealed class CampaignTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void First_heroes_win_four_missions_and_lose_the_sixth(int seed)
    {
        using var game = new WholeGame(seed);

        for (var mission = 1; mission <= 4; mission++)
        {
            Assert.True(Fight(game), $"mission {mission} was lost");
            game.Tap("leave");
            game.RunUntil(() => game.Sees("start"));
            game.EnterMission($"Mission_1_{(mission < 4 ? mission + 1 : 6)}");
        }

        var bucks = game.Balance("Bucks");
        Assert.False(Fight(game));
        game.Tap("close");
        game.Tap("leave");
        game.Tap("Continue"); // the first defeat is a lesson
        game.RunUntil(() => game.Scene == SceneType.Hub);

        Assert.False(game.Location.IsCompletedOnce);
        Assert.True(game.Balance("Bucks") > bucks, "a lost battle pays a little");
        Assert.Empty(game.Errors);
    }

    bool Fight(WholeGame game)
    {
        var start = game.Host.Clock.Time;
        var isWon = new Bot(game).Fight();
        var health = game.Heroes.CurrentSessionPlayerTeam.Average(hero => hero.HealthRatio.ToDoubleUnsafe());
        output.WriteLine($"{game.Location.Key}: {game.Location.CurrentKillCount} of {game.Location.GlobalSpawnCount} in {game.Host.Clock.Time - start:0} s, {health:0%} health left");
        return isWon;
    }
}
