/*
 * Checks that enemies come to where the squad can shoot them, and that those who can't are moved
 * or removed. Most tests put a unit somewhere awkward by writing its position directly, then run
 * the game until it is back in reach, in cover or gone. Others look at the lines of fire to every
 * spot, play whole missions with a bot, or follow an enemy's colliders from one life to the next.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Physics;
using Game.Domain;
using Game.Domain.Locations;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;
using Velmora.GameProperties;
using Xunit;

namespace Game.Tests.Battle;

/// A mission ends only when the last enemy falls, so none may stay where it can't be shot.
public sealed class EnemiesInReachTests : IDisposable
{
    readonly QuietStreet street = new();

    /// <summary>
    /// Keeps the squad standing through long waits under fire, so that a test is decided by what
    /// the enemies do.
    /// </summary>
    public EnemiesInReachTests() => Game.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.PlayerImmortality, true));

    WholeGame Game => street.Game;

    LinesOfFire Lines => Game.Get<LinesOfFire>();

    Entity Player => street.All<HeroSelectedMarker>().Single();

    public void Dispose() => street.Dispose();

    [Fact]
    public void In_every_variant_of_the_street_every_hero_sees_every_spot()
    {
        var mission = Game.Get<LocationsModel>().Get("Mission_1_2");
        // Eight numbers cover two choices for each of three depths. Variant 5 gives near 1, mid 0
        // and far 1.
        for (var variant = 0; variant < 8; variant++)
        {
            (mission.Def.selectedNear, mission.Def.selectedMid, mission.Def.selectedFar) = (variant % 2, variant / 2 % 2, variant / 4);
            Game.EnterMission(mission.Key);
            // Read again after each entry, as the spots belong to the variant just built.
            var spots = street.All<ShootSpotComponent>().Select(spot => street.Get<ShootSpotComponent>(spot).root)
                .Concat(street.All<TeleportSpotComponent>().Select(spot => street.Get<TeleportSpotComponent>(spot).root));

            // Looks at a point 1.3 above each spot instead of the ground itself, and every hero
            // must see it, not just the selected one.
            Assert.DoesNotContain(spots.Select(spot => spot.Position), place => !street.Heroes.All(hero => Lines.IsInLineOfFire(hero, place + Vector3.UnitY * 1.3f)));
        }
    }

    [Theory]
    [InlineData(QuietStreet.Trooper, -7.5f, 0, 33)] // round the corner
    [InlineData(QuietStreet.Trooper, 30, 0, 20)] // far out to the side, where there is no ground to walk on
    [InlineData("Desert_1_Drone", 12, 2, 26)]
    [InlineData("Desert_1_Banner", 7.5f, 0, 11.3f)]
    public void One_who_cannot_be_hit_where_it_stands_comes_out(string kind, float x, float y, float z)
    {
        var unit = street.Spawn(kind);
        // The unit is moved only once it is in combat, so it has to notice by itself that its
        // place has become a bad one.
        Game.RunUntil(() => street.Has<UnitStates.Combat>(unit));
        street.Get<PositionComponent>(unit).position = new Vector3(x, y, z);
        Game.RunFrames(2);
        // Proves that the place is out of reach; without this the wait below could pass at once
        // and show nothing.
        Assert.False(IsInReach());

        // The wait is the check itself, as no assertion follows it: the unit has 45 seconds to
        // come out.
        Game.RunUntil(IsInReach, seconds: 45);

        // Being hittable is not enough: the unit must also be visible and back in combat, so one
        // caught in passing on its way does not count.
        bool IsInReach() => street.Has<UnitVisibleMarker>(unit) && street.Has<UnitStates.Combat>(unit) && Lines.CanHit(Player, unit);
    }

    [Theory]
    [InlineData("Mission_1_5")]
    [InlineData("Mission_1_6")]
    [InlineData("Mission_1_7")]
    [InlineData("Mission_1_8")]
    [InlineData("Mission_1_9")]
    public void A_player_who_cannot_fall_gets_every_enemy_in_the_end(string mission)
    {
        Game.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.BotsAutoAim, true));
        Game.EnterMission(mission);

        // Skills are off, so the mission has to be won by shooting alone within 600 seconds.
        Assert.True(new Bot(Game) { CastsSkills = false }.Fight(longestSeconds: 600));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void One_who_only_ducks_keeps_its_cover()
    {
        var marksman = street.Send("Desert_1_Marksman", static spot => spot.hasCover);

        Game.Run(30);

        // Being out of sight behind cover for a while must not count as being out of reach, or
        // this enemy would be driven from its spot.
        Assert.True(street.Has<UnitHasCoverMarker>(marksman));
    }

    [Theory]
    [InlineData(40, 11)] // off the ground that can be walked on
    [InlineData(8.5f, 19)] // in a house
    public void One_who_finds_no_way_is_put_on_its_spot(float x, float z)
    {
        var trooper = street.Send(QuietStreet.Trooper, static spot => spot.hasCover);
        // Moved while still on its way to the spot, to a place with no path, so it can get its
        // cover marker only by being put there.
        street.Get<PositionComponent>(trooper).position = new Vector3(x, 0, z);

        Game.RunUntil(() => street.Has<UnitHasCoverMarker>(trooper), seconds: 12);
    }

    [Fact]
    public void A_runner_who_finds_no_way_bursts_where_it_is()
    {
        var runner = street.Spawn("Desert_1_Runner", x: 40);

        // The entity itself must be gone, not just marked dead, within five seconds.
        Game.RunUntil(() => !Game.World.IsLive(runner), seconds: 5);
    }

    [Fact]
    public void A_body_stops_no_shots_and_its_object_can_be_hit_again_in_its_next_life()
    {
        var first = street.Spawn();
        var shown = street.Get<GameObjectComponent>(first).gameObject;
        // Collected while the enemy lives, so the same colliders can be checked when it is dead
        // and when its object is used again.
        var colliders = new List<Collider>();
        shown.CollectInChildren(colliders);

        street.Kill(first);
        Game.RunFrames(1);
        Assert.DoesNotContain(colliders, collider => collider.IsLive);

        Game.RunUntil(() => !Game.World.IsLive(first));
        // Spawns until the first enemy's object is active again, which happens only when a new
        // unit takes it over. The first entity must be gone before, or its own body could still be
        // the one shown.
        while (!shown.Active)
            street.Spawn();
        Assert.All(colliders, collider => Assert.True(collider.IsLive));
    }
}
