/*
 * Checks how enemies reach the street, which spots they take, and how riders share the fate of
 * their carrier. Lowering the location's CurrentSpawnCount makes the regular spawner send that
 * many more, whereas Spawn places a unit directly. Riders need preparation: Mount edits the
 * carrier's kind and a pooled object, and has to run before the carrier is spawned. The
 * constructor makes the player immortal and skips introductions for each test, so a test about
 * defeat has to switch immortality off again.
 */
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Units;
using Velmora;
using Velmora.Pools;

namespace Game.Tests.Battle;

public sealed class UnitSpawningTests : QuietStreet
{
    const string Shield = "Desert_1_Shield";
    const string Grenadier = "Desert_1_Grenadier";

    public UnitSpawningTests()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        Game.SkipIntroductions();
    }

    [Fact]
    public void Enemies_come_one_by_one_to_spots_of_their_own_until_the_street_is_full()
    {
        var location = Game.Location;
        // The spawner works while this count is below MaxSpawnCount, so zero makes it fill the
        // street from the start.
        location.CurrentSpawnCount = 0;

        Game.RunUntil(() => Units.Length == 1);
        // Stops just short of one interval, when the second enemy must not have come yet.
        Game.Run(location.SpawnFrequency - 0.1f);
        Assert.Single(Units);
        // One interval more than there are enemies to send, so that a spawner that overshoots
        // would be caught.
        Game.Run(location.SpawnFrequency * (location.MaxSpawnCount + 1));

        // Distinct drops shared spots, so finding as many spots as enemies proves that no two
        // stand on the same one.
        var spots = Units.Select(unit => Get<UnitComponent>(unit).currentSpotEntity).Distinct().Select(spot => Get<ShootSpotComponent>(spot)).ToArray();
        Assert.Equal((location.MaxSpawnCount, location.MaxSpawnCount), (location.CurrentSpawnCount, spots.Length));
        Assert.All(spots, spot => Assert.True(spot is { bossOnly: false, flying: false, range: not WeaponRange.Far }));
    }

    [Fact, Trait("Checks", "Content")]
    public void Every_mission_has_a_street_and_a_way_into_it_for_all_its_enemies()
    {
        foreach (var mission in Game.Get<LocationsModel>().Values.Where(location => location.IsRegularMission))
        {
            Game.EnterMission(mission.Key);
            // Units are destroyed each time the condition is checked. This keeps freeing their
            // spots, so the whole mission can pass through without a fight.
            Game.RunUntil(() =>
            {
                Publish([.. Units.Select(unit => new UnitDestroyRequest(unit))]);
                return mission.RemainingUnits == 0;
            }, seconds: 60);
            Faults.AssertNone(Game.Errors.Select(error => $"{Faults.PlaceOf("Configs/main/locations", $"key: \"{mission.Key}\"")}: {error}"));
        }
    }

    [Fact]
    public void The_last_enemy_waits_for_a_free_spot_instead_of_getting_lost()
    {
        var spots = All<ShootSpotComponent>().Select(spot => Get<ShootSpotComponent>(spot).occupiedEntities).ToList();
        // An invalid entity is enough to make a spot count as taken, since no unit has to stand
        // there.
        spots.ForEach(occupants => occupants.Add(Entity.Invalid));
        Game.Location.CurrentSpawnCount--;
        Game.Run(3 * Game.Location.SpawnFrequency);
        // Nothing is left to send although nobody has arrived: the enemy has already been drawn
        // from the remainder and is waiting for a spot.
        Assert.Equal((0, 0), (Units.Length, Game.Location.RemainingUnits));

        spots.ForEach(occupants => occupants.Clear());
        Game.Run(3 * Game.Location.SpawnFrequency);

        Assert.Single(Units);
    }

    [Fact]
    public void A_conjured_enemy_shares_its_callers_spot_and_both_free_it_when_they_go()
    {
        Game.Location.CurrentSpawnCount--;
        Game.RunUntil(() => Units.Length == 1);
        // This is the spot's own list, so it shows later arrivals and departures without being
        // fetched again.
        var occupants = Get<ShootSpotComponent>(Get<UnitComponent>(Units[0]).currentSpotEntity).occupiedEntities;

        Game.Get<UnitsGeneratingSystem>().ConjureUnit(Shield, Units[0]);
        Game.RunFrames(1);
        Assert.Equal(2, occupants.Count);

        Publish([.. Units.Select(unit => new UnitDestroyRequest(unit))]);
        Assert.Empty(occupants);
        Assert.Empty(Game.Get<AliveUnitsModel>().Values);
    }

    [Fact]
    public void Riders_and_their_riders_fall_rise_and_leave_with_whoever_carries_them()
    {
        // Mounted in a chain before the spawn: the Grenadier sits on the Shield and the Shield on
        // the Trooper, so a single Spawn brings three units.
        Mount(Shield, on: Trooper);
        Mount(Grenadier, on: Shield);
        var carrier = Spawn();
        Assert.Equal(3, Units.Length);
        Assert.False(Has<UnitsChildrenDestroyedMarker>(carrier));

        Kill(carrier);
        Assert.Equal(3, All<UnitDeadMarker>().Length);
        // The marker follows the state of the riders: it appears when they have fallen and goes
        // when the revival raises them.
        Assert.True(Has<UnitsChildrenDestroyedMarker>(carrier));

        Publish(new UnitReviveRequest(carrier, 1));
        Assert.Empty(All<UnitDeadMarker>());
        Assert.False(Has<UnitsChildrenDestroyedMarker>(carrier));

        Kill(carrier);
        Game.Run(3);
        // The carrier dies twice and two riders fall with it each time, yet the street counts one
        // kill.
        Assert.Equal((0, 0, 1), (Units.Length, Game.Get<AliveUnitsModel>().Values.Length, Game.Location.CurrentKillCount));
    }

    [Fact]
    public void A_rider_without_a_seat_is_left_out_and_its_carrier_fights_all_the_same()
    {
        // No seat has the key "Roof", so the rider cannot be placed. The carrier must still finish
        // its own spawn, which its running state machine shows.
        Kind(Trooper).childUnits = new() { ["Roof"] = Shield };

        var carrier = Spawn();

        Assert.NotNull(Get<UnitComponent>(carrier).stateMachine.CurrentState);
        Assert.Single(Game.Get<AliveUnitsModel>().Values);
        Assert.StartsWith("Invalid child unit root key: ", Assert.Single(Game.Errors));
        Game.Errors.Clear();
    }

    [Fact]
    public void A_fallen_rider_does_not_keep_a_lost_mission_open()
    {
        Mount(Shield, on: Trooper);
        Kind(Shield).waitDeathAnimation = true;
        Spawn();
        // Only the rider falls. The carrier is still standing when the squad is defeated.
        Kill(All<UnitChildMarker>().Single());

        // The constructor switched immortality on, so it goes off before the defeat.
        Game.Switch(GameProperties.Booleans.PlayerImmortality, false);
        Game.DefeatSquad();

        Game.RunUntil(() => Game.Sees("close"), seconds: 10);
    }

    [Fact]
    public void An_enemy_without_a_group_prefers_no_range_and_comes_all_the_same()
    {
        Kind(Trooper).spawn = "Stragglers";
        // The location lists the group, yet looking it up reports an error. The enemy has to come
        // regardless.
        Game.Location.Def.spawns = new() { ["Stragglers"] = 0 };
        Game.Location.CurrentSpawnCount--;

        Game.RunUntil(() => Units.Length == 1, seconds: 3);
        Assert.Equal(["No spawn with key - Stragglers"], Game.Errors);
        Game.Errors.Clear();
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_flyer_sinks_as_fast_at_any_frame_rate(int framesPerSecond)
    {
        // Measured at the usual frame rate, so it must come before the rate is changed.
        var usual = HeightAfterHalfASecond();
        Game.Time.FramesPerSecond = framesPerSecond;
        Assert.Equal(usual, HeightAfterHalfASecond(), tolerance: 0.3);

        float HeightAfterHalfASecond()
        {
            var drone = Spawn("Desert_1_Drone");
            Game.Run(0.5f);
            return PlaceOf(drone).Y;
        }
    }

    [Fact]
    public void A_raid_boss_may_show_its_weak_spot_only_from_the_fall_of_its_riders_to_its_own()
    {
        (Kind(Trooper).dangerType, Kind(Trooper).showCriticalOnSegmentsDestroyed) = (UnitDangerType.Raidboss, true);
        Mount(Shield, on: Trooper);
        var boss = Spawn();
        Assert.False(Has<UnitCriticalPointVisibleMarker>(boss));

        // The weak spot appears when the last rider is down and disappears again with the boss
        // itself.
        Kill(All<UnitChildMarker>().Single());
        Assert.True(Has<UnitCriticalPointVisibleMarker>(boss));

        Kill(boss);
        Assert.False(Has<UnitCriticalPointVisibleMarker>(boss));
    }

    // The seat goes onto the object that the pool hands out next.
    void Mount(string rider, string on)
    {
        // The dictionary is replaced, not extended, so a second call for the same carrier would
        // drop the first rider.
        var carrier = Kind(on);
        carrier.childUnits = new() { ["Back"] = rider };
        var made = GameObjectPool.Instantiate(Game.Get<PrefabCache>().Get(carrier.prefab), default, System.Numerics.Quaternion.Identity);
        made.Get<UnitChildRootsProvider>()!.rootsSerialized = [new ChildRootEntry { key = "Back", root = made.Find("CastRoot")!.Transform }];
        // Returned to the pool with its altered roots still on it. Spawning anything else of this
        // prefab first would use up the seat.
        GameObjectPool.Destroy(made);
    }
}
