/*
 * Places sentries on the quiet first street and follows them from their rounds through searching
 * to the alarm. A test calls Begin first, which hides the heroes and sets the kind of mission, and
 * then Station, which builds a post with its points and spawns one enemy there. From then on it
 * moves time forward and reads state names, marker components and the location's alarm. Hits go
 * through Shoot, which names the played hero as the dealer and gives the others the frames they
 * need to react.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Ecs;
using Engine.Scenes;
using Game.Domain.Definitions;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Events.Projectiles;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Patrol;
using Game.UI.Views.Overlays;

namespace Game.Tests.Battle;

/// <summary>Enemies who know nothing of the squad yet, on the first street.</summary>
public sealed class SentryTests : QuietStreet
{
    const string Searching = "Patrol.SearchEnemy";
    static readonly Vector3 Post = new(0, 0, 12);

    Vector3 Hero => Get<HeroComponent>(Played).position;

    [Fact]
    public void Sentries_walk_their_rounds_by_the_numbers_of_the_points_and_look_where_they_go()
    {
        Begin();
        // The points are given out of order on purpose: the round has to follow their numbers and
        // not their place in the list.
        var sentry = Station(Post, points: [(2, new(3, 0, 0)), (3, new(3, 0, 3)), (1, new(0, 0, 0))]);

        var reached = new List<int>();
        Game.RunUntil(() => reached.Count == 5, seconds: 60, () =>
        {
            // Notes a number only when it changes and skips 0. The check for an empty list comes
            // first, because reached[^1] would throw on it.
            if (Get<PatrolComponent>(sentry).currentPointNumber is var number and > 0 && (reached.Count == 0 || reached[^1] != number))
                reached.Add(number);
        });
        Assert.Equal([1, 2, 3, 1, 2], reached);

        Game.RunUntil(() => StateOfUnit(sentry) == "Patrol.PatrolMove");
        Game.Run(1);
        // From point 2 at (3, 0, 0) the way leads to point 3 at (3, 0, 3), which is straight along
        // Z.
        Assert.True(Vector3.Dot(Ahead(sentry), Vector3.Normalize(new Vector3(0, 0, 1))) > 0.9f);
    }

    [Fact]
    public void Those_who_dance_together_keep_step()
    {
        Begin();
        (int, Vector3)[] way = [(1, Vector3.Zero), (2, new(2, 0, 0))];
        // The second sentry comes at least 0.2 seconds after the first, because Station plays that
        // time. They must walk level all the same.
        var (first, second) = (Station(Post + new Vector3(0, 0, 3), pause: 2, points: way), Station(Post + new Vector3(0, 0, 4), pause: 2, points: way));

        for (var seconds = 0; seconds < 60; seconds++)
        {
            Game.Run(1);
            Assert.Equal(PlaceOf(first).X, PlaceOf(second).X, tolerance: 0.4f);
        }
    }

    /// <summary>
    /// The sight is 10 long and 70 degrees wide, 35 to each side. So 9 away and 30 degrees aside is
    /// seen, while 11 away or 40 degrees aside is not.
    /// </summary>
    [Theory]
    [InlineData(0, 9, true)]
    [InlineData(0, 11, false)]
    [InlineData(30, 9, true)]
    [InlineData(40, 9, false)]
    public void A_sentry_searches_when_the_hero_is_within_its_sight_and_finds_them_out_after_four_seconds(float aside, float distance, bool isSeen)
    {
        Begin();
        // The sentry stands beyond the hero along Z, so half a turn makes it face the hero, and
        // aside turns it away from there.
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI + float.DegreesToRadians(aside));
        var sentry = Station(Hero + Vector3.UnitZ * distance, turn, radius: 10, angle: 70);

        // Station has already played 0.2 seconds. The search must therefore begin between 4.8 and
        // 5.2 seconds after the spawning, and the alarm must come between 8.8 and 9.4.
        Game.Run(4.6f);
        Assert.Equal("Patrol.PatrolIdle", StateOfUnit(sentry));
        Game.Run(0.4f);
        Assert.Equal(isSeen ? Searching : "Patrol.PatrolIdle", StateOfUnit(sentry));
        Game.Run(3.6f);
        Assert.False(Game.Location.AlarmRaised);
        Game.Run(0.6f);
        Assert.Equal(isSeen, Game.Location.AlarmRaised);
        Assert.Equal(isSeen, Has<UnitStates.Combat>(sentry));
    }

    [Fact]
    public void A_sign_over_the_head_tells_how_near_the_alarm_is_and_then_who_raised_it()
    {
        Begin();
        var sentry = Station(Hero + Vector3.UnitZ * 9, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        Game.RunUntil(() => StateOfUnit(sentry) == Searching);
        // The sign fills over the four seconds of the search: 2 / 4 = 0.5, and 1.5 seconds later
        // 3.5 / 4 = 0.875, by then in red.
        foreach (var (seconds, share, fill) in (ReadOnlySpan<(float, float, string)>)[(2, 0.5f, "fill-gold"), (1.5f, 0.875f, "fill-red")])
        {
            Game.Run(seconds);
            var bar = Assert.Single(Game.Shown(), static element => element.Get<UnitAttentionStatusBarView>() != null);
            var progress = Assert.Single(Game.Shown(bar).OfType<Bar>());
            Assert.Equal(share, progress.Value, tolerance: 0.02);
            Assert.Same(Game.Host.Assets.Load<Theme>("ui/Theme").Box(fill), progress.Fill);
        }

        Game.Run(1);
        Assert.True(Has<UnitRaisedAlarmComponent>(sentry) && Game.Reads("SPOTTED"));
        Game.Run(3);
        Assert.False(Game.Reads("SPOTTED"));
    }

    [Fact]
    public void Who_loses_sight_of_the_hero_goes_back_to_its_round()
    {
        Begin();
        var sentry = Station(Hero + Vector3.UnitZ * 9, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        Game.RunUntil(() => StateOfUnit(sentry) == Searching);
        // Get returns a reference, so this changes the sentry itself. The hero is 9 away and now
        // out of sight without anybody moving.
        Get<UnitFieldOfViewComponent>(sentry).radius = 5;
        Game.RunFrames(3);
        Assert.Equal("Patrol.PatrolIdle", StateOfUnit(sentry));
        // Longer than a whole search, so a count that had gone on unseen would have raised the
        // alarm by now.
        Game.Run(5);
        Assert.False(Game.Location.AlarmRaised);
    }

    [Fact]
    public void A_kill_makes_the_next_sentry_search_and_a_second_one_beside_it_raises_the_alarm()
    {
        Begin();
        // Measured from the victim, the second stands about 1.1 away, near 3.9 and far 4.2, so the
        // reach of a kill must end between the last two.
        var (victim, second, near, far) = (Station(Post), Station(Post + new Vector3(-1, 0, 0.5f)), Station(Post + new Vector3(0, 0, 3.9f)), Station(Post + new Vector3(0, 0, 4.2f)));
        Shoot(victim, Deadly);
        Assert.Equal((Searching, Searching, "Patrol.PatrolIdle"), (StateOfUnit(second), StateOfUnit(near), StateOfUnit(far)));

        // The near sentry is already searching and stands about 3.5 from this second victim,
        // within reach, so this time it is the alarm.
        Shoot(second, Deadly);
        Game.RunFrames(2);
        Assert.True(Game.Location.AlarmRaised);
    }

    [Fact]
    public void A_shot_that_lands_alarms_the_zone_and_a_wound_gives_the_hero_away()
    {
        Begin(zone: 1);
        var (near, next) = (Station(Post, zone: 1), Station(Post + new Vector3(5, 0, 5), zone: 2));
        // The event is raised by hand, so a shot lands without wounding anybody. Only the zone in
        // which the hero is may begin to search.
        Game.World.Events<ProjectileReachedEvent>().NextFrame(new(Entity.Invalid, Played));
        Game.RunFrames(2);
        Assert.Equal((Searching, "Patrol.PatrolIdle"), (StateOfUnit(near), StateOfUnit(next)));

        // One point of damage wounds without killing, which is enough to end the hiding.
        Shoot(near, 1);
        Game.RunFrames(2);
        Assert.False(Has<HeroInStealthMarker>(Played));

        // The next zone looks out for the heroes, and fights when they come there.
        Game.Run(1);
        Assert.True(Has<UnitStates.Combat>(near));
        Assert.True(Has<UnitShouldBeTriggeredMarker>(next) && !Has<UnitFieldOfViewComponent>(next));
        // The sentry was spawned looking along Z and has now turned round towards the heroes.
        Assert.Equal(-1, Ahead(next).Z, tolerance: 0.05f);
        // Swaps the markers by hand in place of the heroes' arrival in the zone, after which the
        // sentry must fight.
        Game.World.Store<UnitShouldBeTriggeredMarker>().Remove(next);
        Game.World.Store<UnitTriggeredMarker>().Add(next);
        Game.Run(1);
        Assert.True(Has<UnitStates.Combat>(next));
    }

    [Fact]
    public void Whoever_is_found_out_from_the_next_zone_stays_hidden_until_somebody_comes_for_them()
    {
        Begin(zone: 1);
        // Both sentries belong to zone 2 while the hero is in zone 1, so whatever the witness
        // finds out has to wait.
        var (victim, witness) = (Station(Post, zone: 2), Station(Post + Vector3.UnitZ, zone: 2));
        Shoot(victim, Deadly);
        // Just longer than the four seconds of a search, so the witness has made up its mind.
        Game.Run(4.2f);

        Assert.True(Has<UnitRaisedAlarmComponent>(witness) && Has<UnitShouldBeTriggeredMarker>(witness));
        Assert.True(Has<HeroInStealthMarker>(Played));
        Assert.False(Game.Location.AlarmRaised);

        // Stands for somebody coming to the zone; only now does the witness's discovery become the
        // alarm of the whole location.
        Game.World.Store<UnitTriggeredMarker>().Add(witness);
        Game.RunFrames(2);
        Assert.True(Game.Location.AlarmRaised);
    }

    [Fact]
    public void In_a_puzzle_the_targets_flee_to_the_farthest_way_out_and_the_time_runs()
    {
        // Changes the row of the kind, so it has to come before Station spawns an enemy of it.
        Kind(Trooper).specialBehaviourType = SpecialBehaviourType.Escaping;
        Begin(SceneType.StealthPuzzle);
        var target = Station(Post);
        foreach (var x in (ReadOnlySpan<float>)[-2, 6])
            new SceneObject("Way Out", Game.Host.Scenes.ActiveScene) { Transform = { Position = Post + new Vector3(x, 0, 0) } }.Add<StealthMissionEscapeSpotProvider>();
        Game.Run(6);
        // Six seconds have passed and the timer still stands at 10: it waits until the targets are
        // startled.
        Assert.Equal(10, Game.Location.StealthPuzzleTimer);

        Game.World.Events<ProjectileReachedEvent>().NextFrame(new(Entity.Invalid, Played));
        Game.Run(0.5f);
        Assert.True(Get<UnitComponent>(target).stateMachine.IsMoving(out var goal));
        // The ways out lie at -2 and 6 from the post. The target must run to 6, the farthest,
        // while asking for the nearest gives -2.
        Assert.Equal((Post.X + 6, Post.X - 2), (goal.X, Game.Get<UnitsTriggerSystem>().GetEscapeSpot(Post, nearest: true).X));

        Game.Run(3.5f);
        // Half a second and 3.5 seconds have passed since the shot, so 10 - 4 = 6 remain.
        Assert.InRange(Game.Location.StealthPuzzleTimer, 5.9f, 6.1f);
        Assert.InRange(PlaceOf(target).X, 5.5f, 6.5f);
        Assert.False(Has<UnitReloadingMarker>(target));
        Assert.True(Has<UnitImmuneToAimLockMarker>(target) && !Has<UnitHealthBarVisibleMarker>(target));
    }

    [Fact]
    public void Whoever_flees_and_finds_no_way_out_stays_where_they_are()
    {
        Kind(Trooper).specialBehaviourType = SpecialBehaviourType.Escaping;
        Begin(SceneType.StealthPuzzle);
        var target = Station(Post);
        new SceneObject("Way Out", Game.Host.Scenes.ActiveScene) { Transform = { Position = Post + Vector3.UnitX * 6 } }.Add<StealthMissionEscapeSpotProvider>();
        // Lifts the target three units and keeps the new place in one step. The way out stays on
        // the ground, so no walk leads there.
        var gallery = Get<PositionComponent>(target).position += Vector3.UnitY * 3;

        Game.World.Events<ProjectileReachedEvent>().NextFrame(new(Entity.Invalid, Played));
        Game.Run(5);

        // The target is in its moving state and yet has not stirred from the gallery after five
        // seconds.
        Assert.True(Get<UnitComponent>(target).stateMachine.IsMoving(out _));
        Assert.Equal(gallery, PlaceOf(target));
    }

    /// <summary>Nobody has seen the squad.</summary>
    void Begin(SceneType kind = SceneType.Stealth, int zone = 0)
    {
        Game.Location.Def.sceneType = kind;
        foreach (var hero in Heroes)
        {
            Game.World.Store<HeroInStealthMarker>().Add(hero);
            // Heroes and sentries share zone 0 unless a test says otherwise, so zones matter only
            // where they are given.
            Game.World.Store<PatrolZoneComponent>().Set(hero, new() { zoneNumber = zone });
        }
    }

    /// <summary>
    /// The points become children of the post, so their ways count from it and turn with it. The
    /// provider carries the zone and the sight, and the spawn request hands its entity to the
    /// enemy. Exactly one new unit may appear, or Single throws. The time played here counts
    /// towards whatever a test measures afterwards.
    /// </summary>
    Entity Station(Vector3 place, Quaternion? turn = null, int zone = 0, float radius = 10, float angle = 70, float pause = 0, params (int Number, Vector3 Way)[] points)
    {
        var spot = new SceneObject("Post", Game.Host.Scenes.ActiveScene) { Transform = { Position = place, Rotation = turn ?? Quaternion.Identity } };
        foreach (var (number, way) in points)
            new SceneObject("Point", spot) { Transform = { LocalPosition = way } }.Add(new PatrolPointConfig { pointNumber = number, pause = pause });
        var provider = spot.Add(new StealthMissionSpawnSpotProvider { Value = new() { pointNumber = zone, heroDetectRadius = radius, heroDetectAngle = angle } });
        var before = Units;
        Publish(new UnitSpawnRequest(Trooper, place, spot.Transform.Rotation, Entity.Invalid, Grounded: true, provider.Entity));
        Game.Run(0.2f);
        return Units.Except(before).Single();
    }

    // The second frame is the one in which the others hear of it.
    void Shoot(Entity unit, double damage)
    {
        // HitOnUnit leaves the dealer empty, so the played hero is filled in as the one who shot.
        Publish(HitOnUnit(unit, damage) with { HeroDealerId = Played });
        Game.RunFrames(2);
    }

    string StateOfUnit(Entity unit) => Get<UnitComponent>(unit).stateMachine.CurrentState!.Name;

    Vector3 Ahead(Entity unit) => Get<TransformComponent>(unit).transform.Forward;
}
