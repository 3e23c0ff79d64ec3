/*
 * Checks what providers do to components and objects when their object enters the scene or is
 * switched on again. Turning an object off and on plays the part of a return to the pool and a new
 * life. Where a provider reads its surroundings, the object is first built outside the tree and
 * attached last. The entities live in World.Default, which all tests share, so it is disposed
 * after each one.
 */
using Engine.Ecs;
using Engine.Scenes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;

namespace Game.ECS.Tests.Scenes;

/// <summary>Objects are pooled: whatever a life has left behind must be gone in the next one.</summary>
public sealed class ProviderTests : IDisposable
{
    readonly SceneTree scenes = new();

    public void Dispose()
    {
        scenes.Clear();
        World.Default.Dispose();
    }

    [Fact]
    public void A_unit_that_is_used_again_looks_alive_again()
    {
        var unit = new SceneObject("Unit", scenes.Root);
        var (smoke, body) = (new SceneObject("Smoke", unit), new SceneObject("Body", unit));
        // The unit is inactive while the provider is added, so its first life begins only with the
        // activation below.
        unit.Active = false;
        unit.Add(new UnitDeathEffectObjectProvider { Value = new() { enableOnDeath = smoke, disableOnDeath = body } });

        unit.Active = true;
        Assert.True(body.Active && !smoke.Active);
        (smoke.Active, body.Active) = (true, false);
        unit.Active = false;
        unit.Active = true;
        Assert.True(body.Active && !smoke.Active);
    }

    [Fact]
    public void A_shoot_spot_begins_every_battle_free()
    {
        var spot = new SceneObject("Spot", scenes.Root);
        var provider = spot.Add<ShootSpotProvider>();
        // The entity serves as its own occupant; the test needs only some entry that must be gone
        // later.
        World.Default.Store<ShootSpotComponent>().Get(provider.Entity).occupiedEntities.Add(provider.Entity);

        spot.Active = false;
        spot.Active = true;
        // The component is fetched anew, since the one read before belongs to the earlier life.
        var component = World.Default.Store<ShootSpotComponent>().Get(provider.Entity);
        Assert.Empty(component.occupiedEntities);
        Assert.Same(spot.Transform, component.root);
    }

    [Fact]
    public void A_stealth_mission_knows_how_many_units_each_zone_has()
    {
        // Without a parent in the scene the street stays asleep, so all spots are in place when
        // SetParent wakes the provider.
        var street = new SceneObject("Street");
        foreach (var zone in (ReadOnlySpan<int>)[3, 5, 3])
            new SceneObject("Spot", street).Add(new StealthMissionSpawnSpotProvider { Value = new() { pointNumber = zone } });
        // An inactive spot is not counted, so zone 5 has one unit and not two.
        new SceneObject("Unused", street) { Active = false }.Add(new StealthMissionSpawnSpotProvider { Value = new() { pointNumber = 5 } });
        var provider = street.Add<LocationStealthMissionProvider>();

        street.SetParent(scenes.Root);
        Assert.Equal(new Dictionary<int, int> { [3] = 2, [5] = 1 }, World.Default.Store<LocationStealthMissionComponent>().Get(provider.Entity).unitsCountByZone);
    }

    [Fact]
    public void Two_mounting_places_of_one_name_are_a_fault()
    {
        var unit = new SceneObject("Unit");
        var provider = unit.Add(new UnitChildRootsProvider());
        provider.rootsSerialized = [new ChildRootEntry { key = "Turret", root = unit.Transform }, new ChildRootEntry { key = "Turret", root = unit.Transform }];
        var faults = new List<string>();
        // The fault arrives as a log entry, not as an exception from SetParent. An entry without
        // an exception adds an empty name, which would fail the comparison too.
        void Remember(Engine.Hosting.LogEntry entry) => faults.Add(entry.Exception?.GetType().Name ?? "");
        Engine.Hosting.Log.Written += Remember;
        unit.SetParent(scenes.Root);
        Engine.Hosting.Log.Written -= Remember;
        Assert.Equal([nameof(ArgumentException)], faults);
    }
}
