/*
 * Rides the rail camera through a mission of three patrol zones and checks what the player sees
 * and may do on the way. The constructor enters the mission for each test, and IsRiding tells by
 * the shown camera whether a ride is on. A ride starts when a zone's sentries are dead, so the
 * tests kill by zone number to move on. Most checks run before each frame, since a wall or a swing
 * of the view may show for a single frame only.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Systems.Camera;

namespace Game.Tests.Battle;

/// <summary>The ride through the tax office's yard, which is a real mission.</summary>
public sealed class RailCameraTests : StealthStreet
{
    public RailCameraTests() => Game.EnterMission("Mission_1_4");

    /// <summary>
    /// Compared anew at each call, so it can serve as a condition for RunUntil. Single demands that
    /// there is exactly one rail camera.
    /// </summary>
    bool IsRiding => ShownCamera == Get<RailwayCameraComponent>(All<RailwayCameraComponent>().Single()).camera;

    [Fact]
    public void Cameras_ride_to_each_zone_and_with_the_last_bullet_and_pass_through_no_wall()
    {
        for (var zone = 1; zone <= 3; zone++)
        {
            Game.RunUntil(() => IsRiding, seconds: 5, beforeEachFrame: SeeThatNothingIsInTheWay);
            Assert.False(IsPlayable);
            Assert.Equal(Played, Game.Get<RailwayCameraSystem>().GetTargetEntityId());
            Game.RunUntil(() => !IsRiding, seconds: 20, beforeEachFrame: SeeThatNothingIsInTheWay);
            Assert.False(IsSeenByHero);
            Game.RunUntil(() => IsPlayable, seconds: 5, beforeEachFrame: SeeThatNothingIsInTheWay);
            Assert.Equal(zone, Get<PatrolZoneComponent>(Played).zoneNumber);

            Entity[] sentries = [.. Units.Where(unit => Get<PatrolZoneComponent>(unit).zoneNumber == zone)];
            // The division is whole: zone / 3 is 0 for zones 1 and 2, which lose all sentries, and
            // 1 for zone 3, which keeps one for the last bullet below.
            Publish([.. sentries.Skip(zone / 3).Select(unit => HitOnUnit(unit, Deadly))]);
        }

        Shoot(Units.Single(unit => !EnemyOf(unit).IsDead));
        Game.RunUntil(() => !IsSeenByHero, seconds: 0.1f);
        Game.RunUntil(() => IsSeenByHero, seconds: 5, beforeEachFrame: SeeThatNothingIsInTheWay);
        Game.RunUntil(() => Game.Location.IsCompletedOnce, seconds: 0.5f);
    }

    // The hero's way leads around the cover, and a camera over the shoulder would swing along.
    [Fact]
    public void The_view_stays_ahead_when_a_hero_who_is_held_up_sets_out()
    {
        Game.RunUntil(() => IsPlayable && Get<PatrolZoneComponent>(Played).zoneNumber == 1);
        // The press is never released, so the hero is still aiming when the zone falls and the
        // ride begins.
        Game.Point(PointerAction.Press, Game.Screen.Size / 2);
        Game.Run(1);
        Assert.Equal(Get<HeroCameraComponent>(Played).aimCamera, ShownCamera);

        Publish([.. Units.Where(unit => Get<PatrolZoneComponent>(unit).zoneNumber == 1).Select(unit => HitOnUnit(unit, Deadly))]);

        Game.RunUntil(() => IsRiding, beforeEachFrame: SeeThatTheViewIsAhead);
        // The frame is played in the loop's step, so the view is checked before each frame of one
        // whole second.
        for (var frame = 0; frame < Game.Time.FramesPerSecond; frame++, Game.RunFrames(1))
            SeeThatTheViewIsAhead();
    }

    [Fact]
    public void A_pause_holds_the_ride_and_ends_again()
    {
        Game.RunUntil(() => IsRiding);
        var place = PlaceOfHero;

        Game.Screen.HasFocus = false;
        Game.RunUntil(() => Game.Sees("Continue"), seconds: 1);
        Game.Screen.HasFocus = true;
        Game.Run(1);
        // The focus has been back for a second, yet the hero has hardly moved: only Continue ends
        // the pause.
        Assert.InRange(Vector3.Distance(place, PlaceOfHero), 0, 0.5f);

        Game.Tap("Continue");
        Game.RunUntil(() => IsPlayable, seconds: 20);
    }

    [Fact]
    public void The_player_can_leave_on_the_way()
    {
        Game.RunUntil(() => IsRiding);
        Game.LeaveBattle();
        Game.RunUntil(() => Game.Sees("start"));

        Game.EnterMission("Mission_1_1");
        Assert.True(IsPlayable);
    }

    [Fact]
    public void A_hero_who_falls_on_the_way_is_not_waited_for()
    {
        Game.RunUntil(() => IsRiding);
        Hurt(Played, Deadly);
        Game.RunUntil(() => Game.Reads("MISSION_FAILED"), seconds: 5);
    }

    /// <summary>
    /// Forward has length 1, so a Z of at least 0.9 keeps the view within about 26 degrees of
    /// straight ahead.
    /// </summary>
    void SeeThatTheViewIsAhead() => Assert.InRange(Get<MainCameraComponent>(All<MainCameraComponent>().Single()).camera.Transform.Forward.Z, 0.9f, 1);
}
