/*
 * Follows the hero on the hub's map through the whole chapter. WinNext completes the current
 * mission by command, without a battle, and enters the hub again; the test then waits for the hero
 * to reach the next enemies. Next, Hero and Enemies are looked up at each use, as every victory
 * changes them.
 */
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.MapUnits;

namespace Game.Tests.Campaign;

/// The hero walks from mission to mission, and the player can begin what he has met.
public sealed class HubMapTests : IDisposable
{
    const int LastMission = 15;

    readonly WholeGame game = new();

    LocationModel Next => game.Get<CampaignsModel>().Current!.Current!;

    MapHeroComponent Hero => game.World.Store<MapHeroComponent>().Get(game.World.Filter.With<MapHeroComponent>().Build().First());

    int Enemies => game.World.Filter.With<MapUnitComponent>().Without<MapUnitDeadMarker>().Build().Count;

    public HubMapTests() => game.Execute(new SkipTutorialCommand());

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void After_every_victory_the_hero_soon_meets_the_next_mission_until_the_road_is_free()
    {
        for (var mission = 1; mission < LastMission; mission++)
        {
            WinNext();
            // Right after the return he is still walking, so the mission can't be started until he
            // arrives.
            Assert.False(game.Sees("start"));
            game.RunUntil(() => game.Sees("start"), seconds: 7);
            Assert.Equal((mission + 1, true), (Next.LevelNumber, Hero.stateMachine.StateIs(MapHeroFsm.Fight)));
        }

        // The last victory stands apart, as no mission follows it and "start" must stay away.
        WinNext();
        game.RunUntil(() => Next.IsCompletedAtMap, seconds: 7);
        // Ten seconds let him finish his walk; the same position a second later shows that he has
        // stopped.
        game.Run(10);
        var place = Hero.position;
        game.Run(1);
        Assert.Equal((0, false, place), (Enemies, game.Sees("start"), Hero.position));
    }

    void WinNext()
    {
        game.Execute(new CompleteLocationCommand(Next.Key));
        game.EnterHub();
    }
}
