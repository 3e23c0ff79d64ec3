/*
 * Checks how a hero behaves in a stealth mission: shooting on release, staying quiet while hidden,
 * and walking from zone to zone. The constructor turns the street's battle into such a mission,
 * replaces the squad with one hero and lays out three patrol points. Tests steer the hero through
 * Hand or the pointer, and clear zones by writing to unitsLeft, which the mission component
 * shares. Game.Run and its relatives let the systems react before state, position and zone are
 * read back.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Scripts;
using Game.ECS.Systems.Input;

namespace Game.Tests.Battle;

/// <summary>One hero whom nobody has noticed yet, on the way from zone to zone.</summary>
public sealed class SneakingTests : QuietStreet
{
    // All where one can walk.
    static readonly Vector3 Start = new(0, 0, 3);
    /// <summary>
    /// The X of a point also decides its rotation and camera range (see Point), so First and Second
    /// differ in all three and arriving at the wrong one shows.
    /// </summary>
    static readonly Vector3 First = new(-1.5f, 0, 8);
    static readonly Vector3 Second = new(1.5f, 0, 5);

    /// <summary>
    /// Units left by zone number. The mission component holds this same dictionary, so a test that
    /// writes here changes the running mission at once.
    /// </summary>
    readonly Dictionary<int, int> unitsLeft = [];
    readonly Entity hero;

    /// <summary>
    /// The order matters: the model is read while the old hero still exists, the old squad is
    /// removed, and scene type, points and mission component are in place before the new hero is
    /// requested. The spawn takes a frame, and only then can Played be kept as the hero.
    /// </summary>
    public SneakingTests()
    {
        var model = ModelOf(Played);
        foreach (var former in Heroes)
            Get<GameObjectComponent>(former).gameObject!.Destroy();
        Game.Location.Def.sceneType = SceneType.Stealth;
        // The points stand in no order, and the last one is off the ground.
        Get<LocationComponent>(All<LocationComponent>().Single()).heroPatrolPointsConfig = [Point(2, Second), Point(1, First), Point(3, new(200, 0, 0))];
        Game.World.Set(Game.World.CreateEntity(), new LocationStealthMissionComponent { unitsCountByZone = unitsLeft });

        Publish(new HeroSpawnRequest(model.Guid, Place<HeroSpawnPointConfig>(Start, new() { withoutBarricade = true })));
        Game.RunFrames(1);
        hero = Played;
    }

    TouchInputSystem Hand => Game.Get<TouchInputSystem>();

    Vector3 Position => Get<PositionComponent>(hero).position;

    int Zone => Get<PatrolZoneComponent>(hero).zoneNumber;

    [Fact]
    public void From_hiding_each_release_is_one_shot_and_the_hero_stays_up_for_the_next()
    {
        // Watching starts before the touch, so a shot fired while the finger is merely held down
        // for 1.5 s would be noticed.
        var rounds = Watch<WeaponRoundEvent>();
        Hand.OnTouchStart();
        Game.Run(1.5f);
        Assert.Empty(rounds);

        // Each release adds exactly one shot, and 1.2 s later the hero is still aiming. The loop
        // ends with the finger down again, so the release after it is a third one; left alone for
        // 2.2 s, the hero returns to cover.
        foreach (var shots in (int[])[1, 2])
        {
            Hand.OnTouchDrop();
            Game.Run(1.2f);
            Assert.Equal((shots, "Aiming"), (rounds.Count, StateOf(hero)));
            Hand.OnTouchStart();
            Game.Run(0.3f);
        }

        Hand.OnTouchDrop();
        Game.Run(2.2f);
        Assert.Equal("Cover.Idle", StateOf(hero));
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("focus lost")]
    [InlineData("hidden screen")]
    public void A_touch_that_is_taken_away_lets_no_shot_go(string how)
    {
        // The press goes through the screen rather than Hand, and the hero must really be aiming
        // first; otherwise the absence of shots would prove nothing.
        var rounds = Watch<WeaponRoundEvent>();
        Game.Point(PointerAction.Press, Game.Screen.Size / 2);
        Game.RunUntil(() => Has<AimingMarker>(hero), seconds: 2);

        if (how == "hidden screen")
        {
            Game.Get<MainMenuStateModel>().HudIsVisible = false;
            Game.Run(0.5f);
        }
        else
        {
            if (how == "pause")
                Game.Back();
            else
                Game.Screen.HasFocus = false;
            // Both ways lead to the same menu. The finger is lifted while it is open, so the
            // release comes at a time when it must not count as a shot, and focus is back before
            // the button is tapped.
            Game.RunUntil(() => Game.Sees("Continue"));
            Game.Point(PointerAction.Release, Game.Screen.Size / 2);
            Game.Screen.HasFocus = true;
            Game.Tap("Continue");
        }
        Game.Run(1);

        Assert.Empty(rounds);
    }

    [Fact]
    public void Whoever_sneaks_for_the_first_time_is_told_how_to_shoot_until_they_have()
    {
        // Three stages: the plain tip before the touch, the one with the suffix while aiming, and
        // neither once the shot has been released.
        const string Tip = "TUTORIAL_" + CoreConstants.Tutorials.STEALTH_SHOOTING_TIP;
        Game.RunUntil(() => Game.Reads(Tip), seconds: 1);
        Hand.OnTouchStart();
        Game.RunUntil(() => Game.Reads(Tip + "_Aiming"), seconds: 1);
        Hand.OnTouchDrop();
        Game.Run(0.5f);
        Assert.False(Game.Reads(Tip) || Game.Reads(Tip + "_Aiming"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_game_neither_shoots_nor_casts_for_a_hero_in_hiding(bool isHidden)
    {
        // The case with false is the control: there the same hero must shoot and cast, which shows
        // that the silence in the other case comes from hiding and not from a switch without
        // effect. The huge health keeps the enemy from running out during the four seconds.
        var (rounds, casts) = (Watch<WeaponRoundEvent>(), Watch<AbilityCastEvent>());
        EnemyOf(Spawn(z: 4)).CurrentHealth = 1e9;
        Game.World.Store<HeroInStealthMarker>().Toggle(hero, isHidden);
        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        Game.Switch(GameProperties.Booleans.PlayerAutoCast, true);
        Game.Execute(new GainEnergyHeroCommand(ModelOf(hero).Guid, 1));

        Game.Run(4);

        Assert.Equal((isHidden, isHidden), (!rounds.Contains(new(hero)), casts.Count == 0));
    }

    [Theory]
    [InlineData(SceneType.Stealth)]
    [InlineData(SceneType.StealthPuzzle)]
    public void With_both_switches_on_a_mission_that_begins_unnoticed_stays_quiet(SceneType kind)
    {
        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        Game.Switch(GameProperties.Booleans.PlayerAutoCast, true);
        // The current location is left out because the constructor has set its scene type to
        // Stealth, so it would match without having been made as such a mission.
        Game.EnterMission(Game.Get<LocationsModel>().Values.First(location => location.SceneType == kind && location != Game.Location).Key);
        Game.Execute(new GainEnergyHeroCommand(ModelOf(Played).Guid, 1));
        var (rounds, casts) = (Watch<WeaponRoundEvent>(), Watch<AbilityCastEvent>());

        Game.Run(15);

        Assert.Equal((0, 0, false), (rounds.Count, casts.Count, Game.Location.AlarmRaised));
    }

    [Fact]
    public void A_cleared_zone_sends_the_hero_on_to_the_next_whose_enemies_have_waited_for_them()
    {
        // One unit is counted in each of zones 1 and 2. Zone 3 has a waiting unit but no entry in
        // unitsLeft.
        var (there, later) = (SpawnIn(zone: 2), SpawnIn(zone: 3));
        (unitsLeft[1], unitsLeft[2]) = (1, 1);

        Game.RunUntil(() => StateOf(hero) == "Patrol.PatrolMove", seconds: 1);
        Assert.Equal(1, Get<RailwayCameraTargetMarker>(hero).nextTargetPointNumber);
        Game.Run(0.2f);
        // About half a unit in 0.2 s is some 2.5 units a second. The way from Start to First is
        // about 5.2 units, so roughly two seconds, well within the five allowed below.
        Assert.InRange(Vector3.Distance(Start, Position), 0.4f, 0.6f);
        Game.RunUntil(() => Zone == 1, seconds: 5);
        AssertStandsAt(First);

        Hand.OnTouchStart();
        Game.Run(2);
        Assert.Equal((1, "Aiming"), (Zone, StateOf(hero)));

        // The finger is still down when the zone is cleared, and the hero is expected to leave all
        // the same and to end in cover at the next point.
        unitsLeft[1] = 0;
        Game.RunUntil(() => Zone == 2, seconds: 5);
        AssertStandsAt(Second);
        // Arriving in zone 2 takes the marker from the unit of that zone, while the one in zone 3
        // keeps it.
        Assert.Equal((false, true), (Has<UnitShouldBeTriggeredMarker>(there), Has<UnitShouldBeTriggeredMarker>(later)));

        // Zone 2 is cleared too, but with no entry for zone 3 the hero stays where they are.
        unitsLeft[2] = 0;
        Game.Run(3);
        Assert.Equal(2, Zone);
    }

    [Fact]
    public void A_hero_who_finds_no_way_is_put_where_they_were_going()
    {
        (Get<PatrolZoneComponent>(hero).zoneNumber, unitsLeft[3]) = (2, 1);

        // The third point lies 200 units away and off the ground. Ten seconds of walking would
        // cover about 25 units, so standing exactly on it means having been put there.
        Game.RunUntil(() => Zone == 3, seconds: 10);

        Assert.Equal(new(200, 0, 0), Position);
    }

    [Fact]
    public void A_hero_who_is_shot_on_the_run_stays_where_they_fall()
    {
        // After 0.6 s the hero is still under way to First. Two frames pass after the deadly hit
        // before the place is noted, so that the hit has taken effect.
        unitsLeft[1] = 1;
        Game.Run(0.6f);

        Hurt(hero, Deadly);
        Game.RunFrames(2);
        var fallen = Position;
        Game.Run(1);

        Assert.Equal(fallen, Position);
        Assert.False(Has<RailwayCameraTargetMarker>(hero));
    }

    void AssertStandsAt(Vector3 place)
    {
        Assert.Equal("Cover.Idle", StateOf(hero));
        Assert.InRange(Vector3.Distance(place, Position), 0, 0.3f);
        // Turning +Z around Y by an angle gives an X equal to its sine. Point uses X / 10 as the
        // angle, so at Second it is sin(0.15), about 0.149, and at First the same with a minus.
        Assert.Equal(MathF.Sin(place.X / 10), Vector3.Transform(Vector3.UnitZ, Get<RotationComponent>(hero).rotation).X, tolerance: 0.01);
        Assert.Equal(new(place.X), Get<HeroCameraComponent>(hero).rotationRangeX);
    }

    // Each point looks its own way.
    PatrolPointConfig Point(int number, Vector3 place)
    {
        var point = Place<PatrolPointConfig>(place, new() { pointNumber = number, isHeroPoint = true, rotationRangeX = new(place.X) });
        point.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, place.X / 10);
        return point;
    }

    /// <summary>
    /// The object is moved to its place before the component is added, so the component finds it
    /// there from the start.
    /// </summary>
    T Place<T>(Vector3 place, T component) where T : Component
    {
        var made = new SceneObject("Place", Game.Host.Scenes.ActiveScene);
        made.Transform.Position = place;
        return made.Add(component);
    }

    /// <summary>
    /// Zone and marker are set by hand on an ordinary unit, so a test can see whether the marker is
    /// taken away later.
    /// </summary>
    Entity SpawnIn(int zone)
    {
        var unit = Spawn(z: 30);
        Game.World.Set(unit, new PatrolZoneComponent { zoneNumber = zone });
        Game.World.Set<UnitShouldBeTriggeredMarker>(unit);
        return unit;
    }
}
