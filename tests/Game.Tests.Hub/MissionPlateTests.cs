/*
 * Follows the plates on the map through one victory. The next mission's plate stays as it was
 * until the map itself counts the mission as completed, then reads Next, and turns to Met once
 * "start" is back.
 */
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.ECS.Scripts;

namespace Game.Tests.Hub;

public sealed class MissionPlateTests
{
    [Fact]
    public void Plates_on_the_map_show_how_far_the_player_has_come()
    {
        using var game = new WholeGame(preset: "hub");
        // Nothing is announced over the map.
        game.Execute(new UnlockMainTabCommand(CoreConstants.MainTabs.LOCKED));
        game.RunUntil(() => game.Sees("start"));
        var missions = game.Get<CampaignsModel>().Current!.Locations;
        AssertPlates(won: 2, MissionProgress.Met);

        // The plate changes with the last enemy that falls on the map, not with the battle.
        game.Execute(new CompleteLocationCommand(missions[2].Key));
        game.Run(0.1f);
        AssertPlates(won: 2, MissionProgress.Met);
        game.RunUntil(() => missions[2].IsCompletedAtMap);
        game.RunFrames(2);
        AssertPlates(won: 3, MissionProgress.Next);
        game.RunUntil(() => game.Sees("start"));
        AssertPlates(won: 3, MissionProgress.Met);
        Assert.Empty(game.Errors);

        // With two won, missions 0 and 1 are Won, 2 has the given state and the rest are ToCome.
        // Plates are sorted by Z, so the missions must lie along the map in that order.
        void AssertPlates(int won, MissionProgress next) => Assert.Equal(
            missions.Select((mission, i) => (mission.MapPosition, i < won ? MissionProgress.Won : i == won ? next : MissionProgress.ToCome)),
            game.Host.Scenes.Track<MissionPlate>().Select(plate => (plate.Transform.Position, plate.Progress)).OrderBy(plate => plate.Position.Z));
    }
}
