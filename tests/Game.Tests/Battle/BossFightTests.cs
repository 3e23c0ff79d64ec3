/*
 * Measures in game time how long a lone boss survives a bot with a squad matched to the mission's
 * power. Each theory case fights the same boss with three seeds and holds the average against a
 * range. A fight equips the team, levels the mission's power, clears the street, spawns the boss
 * on a boss spot and lets the bot shoot until no living boss is left.
 */
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Teams;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Units;
using Velmora.GameProperties;
using Xunit.Abstractions;

namespace Game.Tests.Battle;

/// How long the bosses of the street last against a squad that is as strong as their mission asks for.
public sealed class BossFightTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("Mission_2_5", "Harbour_Gun_Cart", 10, 20)]
    [InlineData("Mission_2_15", "Harbour_Captain", 20, 40)]
    [InlineData("Mission_3_5", "Hill_Quartermaster", 10, 20)]
    [InlineData("Mission_3_15", "Hill_Captain", 20, 40)]
    public void A_boss_is_neither_a_wall_nor_a_wink(string mission, string kind, double least, double most)
    {
        var seconds = Enumerable.Range(1, 3).Select(seed => Fight(mission, kind, seed)).ToArray();
        output.WriteLine($"{kind}: {string.Join(", ", seconds.Select(static each => $"{each:0} s"))}");
        // Only the average is bound, so a single seed may fall outside: 8, 12 and 13 seconds give
        // 11 and pass for 10 to 20.
        Assert.InRange(seconds.Average(), least, most);
    }

    static double Fight(string mission, string kind, int seed)
    {
        using var game = new WholeGame(seed, "middle");
        game.Execute(new EquipBestTeamCommand(CoreConstants.Teams.CAMPAIGN_TEAM));
        game.SkipIntroductions();
        game.EnterMission(mission);
        // The addition is the gap between squad and mission: a squad of 120 against a level of 100
        // gives 20. The mission has to be entered first so that Location is the right one, and
        // again with the addition set.
        game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.LevelPowerAddition, (game.Heroes.SessionTeamPowerRating - game.Location.LevelPower).ToFloatUnsafe()));
        game.EnterMission(mission);
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        // Counts all of the mission's spawns as done before felling those present, so that the
        // boss is left to fight alone.
        game.Location.CurrentSpawnCount = game.Location.GlobalSpawnCount;
        game.FellEnemies();

        var spots = game.World.Store<ShootSpotComponent>();
        Entity[] all = [.. game.World.Filter.With<ShootSpotComponent>().Build()];
        var post = all.First(spot => spots.Get(spot) is { bossOnly: true, flying: false });
        game.World.Requests<UnitSpawnRequest>().Publish(new(kind, spots.Get(post).root.Position, UnitsSpawnSystem.FacingSquad, post, Grounded: true));
        game.RunFrames(2);
        // The filter is asked again on each check, so it turns empty once the boss gets its dead
        // marker, even if its body is still there.
        var boss = game.World.Filter.With<UnitComponent>().With<UnitBossMarker>().Without<UnitDeadMarker>().Build();
        var start = game.Host.Clock.Time;
        new Bot(game).FightUntil(() => boss.IsEmpty, 120);
        Assert.Empty(game.Errors);
        return game.Host.Clock.Time - start;
    }
}
