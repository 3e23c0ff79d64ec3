using Game.Domain;
using Game.Domain.Locations;
using Game.Domain.Tutorials;

namespace Game.Tests.Campaign;

/// <summary>Cover is a thing that one can lose.</summary>
public sealed class HidingTests
{
    const float LongestFight = 300;

    // Nobody among them mends barricades.
    static readonly string[] Squad = ["HeroAssaultJohn", "Hero_Marta", "Hero_Lolly_Quin", "Hero_Noor", "Hero_Wallis"];

    /// <summary>The fight is even on the road. In a tower, which lasts two minutes, the squad has half of what the floor asks for.</summary>
    [Theory]
    [InlineData("Mission_1_9", 1)]
    [InlineData("Mission_2_3", 1)]
    [InlineData("Mission_3_8", 1)]
    [InlineData("Mission_4_5", 1)]
    [InlineData("Mission_5_6", 1)]
    [InlineData("Mission_6_11", 1)]
    [InlineData("EndlessTowerUnitTypes1", 0.5)]
    [InlineData("EndlessTowerUnitTypes2", 0.5)]
    [InlineData("EndlessTowerUnitTypes3", 0.5)]
    public void Whoever_only_ducks_loses_first_the_barricades_and_then_the_battle(string mission, double power)
    {
        using var game = new WholeGame();
        game.Execute(new SkipTutorialCommand());
        game.SkipIntroductions();
        game.Gather(game.Get<LocationsModel>().Get(mission).Team, Squad);
        game.FitToTeam(mission, power);
        game.EnterMission(mission);
        game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        game.Hurry(30);

        game.Click(game.Screen.Size / 2);
        game.Click(game.Screen.Size / 2);
        game.RunUntil(() => game.Heroes.IsSessionTeamDead || game.Location is { ShowTimer: true, IsTimerEnded: true }, LongestFight);

        Assert.True(game.Heroes.IsSessionTeamDead);
        Assert.All(game.Heroes.CurrentSessionPlayerTeam, static hero => Assert.True(hero.IsBarricadeDestroyed));
        Assert.Empty(game.Errors);
    }
}
