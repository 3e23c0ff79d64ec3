/*
 * Loads the real content, builds it in a scene tree and finds out with rays, path searches and
 * lookups whether it can serve a battle. The asset store is shared by all cases, and the theories
 * take their addresses from its folders, while each case has a scene tree of its own. Tests of a
 * map call Generate first and only then look for spots and scenery. CheckSpots holds the rules for
 * one variant of a street, and the local functions IsStopped, IsMet and Shoot each answer for a
 * single ray.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Audio;
using Engine.Cameras;
using Engine.Ecs;
using Engine.Figures;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using Game.Domain.Definitions;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Scripts;

namespace Game.ECS.Tests.Scenes;

/// <summary>The scenes and prefabs as the battle will use them.</summary>
[Trait("Checks", "Content")]
public sealed class SceneContentTests : IDisposable
{
    // A mission of this street has at most so many enemies at once, and the largest squad has so many heroes.
    const int MostEnemies = 6;
    const int MostHeroes = 5;

    /// <summary>
    /// Opened once for the class. The theory data below are computed when asked for, so they find
    /// the store ready.
    /// </summary>
    static readonly AssetStore Assets = OpenContent();

    readonly SceneTree scenes = new();

    public static TheoryData<string> Streets => ScenesIn("Locations");

    public static TheoryData<string> Hideouts => ScenesIn("Stealth");

    public static TheoryData<string> Riddles => ScenesIn("Puzzles");

    /// <summary>
    /// xUnit makes a new instance for each case and disposes it afterwards. The tree goes with the
    /// instance, but World.Default is static and would carry its state into the next case.
    /// </summary>
    public void Dispose()
    {
        scenes.Clear();
        World.Default.Dispose();
    }

    [Fact]
    public void All_scenes_and_prefabs_are_read_and_can_be_made()
    {
        // A success gives null, which OfType drops, so one broken asset doesn't hide the others.
        // Distinct tells a fault only once when several scenes share it.
        var faults = Assets.Addresses("scenes").Concat(Assets.Addresses("prefabs"))
            .Select(address => Record.Exception(() => Assets.Load<Prefab>(address).Instantiate(scenes.Root))?.Message)
            .OfType<string>().Distinct();
        Faults.AssertNone(faults);
    }

    [Theory]
    [MemberData(nameof(Streets))]
    public void A_street_has_places_for_everybody_and_ways_to_them(string address)
    {
        var map = scenes.Load(Assets, address).Get<MapGenerator>()!;
        for (var near = 0; near < map.NearSegmentsCount; near++)
            for (var mid = 0; mid < map.MidSegmentsCount; mid++)
                for (var far = 0; far < map.FarSegmentsCount; far++)
                {
                    // Each variant is cleaned up before the next one is made, or the spots of the
                    // last would be counted for it too. With 2 near, 3 mid and 2 far segments, 12
                    // variants are checked.
                    map.Generate(near, mid, far);
                    CheckSpots(map, $"{address}, variant {near} {mid} {far}");
                    map.Cleanup();
                }
    }

    [Theory]
    [MemberData(nameof(Streets))]
    public void The_squad_sees_the_road_over_its_barricades(string address)
    {
        var physics = new PhysicsWorld(scenes);
        var street = scenes.Load(Assets, address);
        street.Get<MapGenerator>()!.Generate(0, 0, 0);
        var heroes = street.Get<LocationProvider>()!.Value.playerSpawnPoints;
        Assert.True(heroes.Length >= MostHeroes);
        foreach (var hero in heroes)
        {
            var eyes = hero.Transform.Position + new Vector3(0, 1.5f, 0);
            // Only colliders of the default layer within 8 units along +Z count as blocking the
            // view from 1.5 above the spawn point.
            Assert.False(physics.Raycast(eyes, Vector3.UnitZ, 8, Layer.Default, out var hit), $"{hero.Object}: {hit.Collider?.Object} at {hit.Point}");
        }
    }

    [Theory]
    [MemberData(nameof(Hideouts))]
    public void A_sneaking_hero_can_duck_from_fire_at_every_stop(string address)
    {
        var physics = new PhysicsWorld(scenes);
        var yard = scenes.Load(Assets, address);
        yard.Get<MapGenerator>()!.Generate(0, 0, 0);
        // Only sentries with the stop's own point number matter. For each of them the cover must
        // stop a shot at height 0.5 and let one at 1.15 pass, so a wall that is too high fails as
        // surely as one that is too low.
        foreach (var stop in yard.Get<LocationProvider>()!.Value.heroPatrolPointsConfig)
            foreach (var sentry in scenes.Track<StealthMissionSpawnSpotProvider>())
                if (sentry.Value.pointNumber == stop.pointNumber)
                    Assert.Equal((true, false), (IsStopped(sentry, stop, height: 0.5f), IsStopped(sentry, stop, height: 1.15f)));

        bool IsStopped(Component from, Component to, float height)
        {
            // The ray ends at the aim, so a surface behind the hero doesn't count as cover.
            var (muzzle, aim) = (from.Transform.Position + new Vector3(0, 1.3f, 0), to.Transform.Position + new Vector3(0, height, 0));
            return physics.Raycast(muzzle, aim - muzzle, Vector3.Distance(muzzle, aim), GameLayers.Surface, out _);
        }
    }

    // From a roof one sees over the houses, and in a wide window past them.
    [Theory]
    [MemberData(nameof(Riddles))]
    public async Task The_horizon_of_a_riddle_lies_under_all_that_the_sniper_sees(string address)
    {
        // Rays that fall less steeply than this are left out, as they run nearly level and may
        // rightly end in the sky.
        const float LeastSlope = 0.1f;
        var window = new Vector2(2560, 1080);
        var place = scenes.Load(Assets, address);
        place.Get<MapGenerator>()!.Generate(0, 0, 0);
        var corners = new List<Vector3>();
        foreach (var horizon in scenes.Track<Scenery>().Where(scenery => !scenery.CastsShadow))
        {
            await horizon.Prepare();
            Assert.True(horizon.TryGetMeshes(out var mesh, out _));
            // Indices are unrolled into world positions, so every three corners in a row are one
            // triangle, as IsMet expects. A square of 4 vertices and 6 indices gives 6 corners.
            corners.AddRange(mesh.Indices.Select(index => horizon.Transform.Point(mesh.Vertices[index].Position)));
        }

        var camera = Camera.FindMain(scenes)!;
        // Both edges are included: steps of 80 and 90 pixels give 33 by 13 points. The message
        // names where the ray would cross height 0.
        for (var x = 0f; x <= window.X; x += window.X / 32)
            for (var y = 0f; y <= window.Y; y += window.Y / 12)
                if (camera.ScreenPointToRay(new Vector2(x, y), window) is var (eye, way) && way.Y < -LeastSlope)
                    Assert.True(IsMet(eye, way), $"{address}: nothing is to be seen at {eye - way * (eye.Y / way.Y)}");
        // The ray starts 0.05 below the feet, so a horizon that lies higher than that is missed
        // and fails the test.
        foreach (var person in scenes.Track<StealthMissionSpawnSpotProvider>())
            Assert.True(IsMet(person.Transform.Position - new Vector3(0, 0.05f, 0), -Vector3.UnitY), $"{address}: the horizon shows through the ground at {person.Transform.Position}");

        bool IsMet(Vector3 from, Vector3 way)
        {
            for (var i = 0; i < corners.Count; i += 3)
            {
                // With the corners seen from the start of the ray, the three products have one
                // sign when its line passes through the triangle, whichever way that is wound.
                // They also weigh the corners: 2, 1 and 1 give a sum of 4 and the crossing at (a *
                // bc + b * ca + c * ab) / 4. Multiplying by the sum instead of dividing keeps the
                // sign, which must be positive for a crossing ahead, and turns down a sum of zero.
                var (a, b, c) = (corners[i] - from, corners[i + 1] - from, corners[i + 2] - from);
                var (ab, bc, ca) = (Vector3.Dot(Vector3.Cross(a, b), way), Vector3.Dot(Vector3.Cross(b, c), way), Vector3.Dot(Vector3.Cross(c, a), way));
                if ((ab >= 0 && bc >= 0 && ca >= 0 || ab <= 0 && bc <= 0 && ca <= 0) && Vector3.Dot(a * bc + b * ca + c * ab, way) * (ab + bc + ca) > 0)
                    return true;
            }
            return false;
        }
    }

    [Fact]
    public void A_unit_is_hit_where_its_body_is()
    {
        var physics = new PhysicsWorld(scenes);
        var trooper = Assets.Load<Prefab>("prefabs/Units/Trooper.prefab").Instantiate(new Vector3(0, 0, 10), Quaternion.CreateFromYawPitchRoll(MathF.PI, 0, 0), scenes.Root);
        // One second passes in 60 steps before any shot, and the height of the head is read only
        // after it.
        for (var frame = 0; frame < 60; frame++)
            scenes.LateUpdate(1 / 60f);

        Assert.True(Shoot(0.5f).isCritical == false);
        var head = trooper.GetInChildren<CriticalPointProvider>()!.Value.point.Position.Y;
        Assert.True(Shoot(head).isCritical);

        HitBox Shoot(float height)
        {
            Assert.True(physics.Raycast(new Vector3(0, height, 0), Vector3.UnitZ, 20, GameLayers.EnemyHitBox, out var hit), $"a shot at height {height} misses");
            var box = hit.Collider.Object.Get<HitBox>()!;
            // A hit box must lead back to the root of the trooper, not merely to some part of it.
            Assert.Same(trooper, box.entityProvider!.Object);
            return box;
        }
    }

    [Fact]
    public void Every_sound_that_prefabs_name_exists()
    {
        // Must outlive the query, which runs only while AssertNone goes through it. A prefab
        // without one of the components gives null for that name and is passed over.
        using var sounds = new SoundBank(Assets);
        Faults.AssertNone(
            from address in Assets.Addresses("prefabs")
            let made = Assets.Load<Prefab>(address).Instantiate()
            from sound in (string?[])[made.Get<UnitConfig>()?.shotEvent, made.Get<WeaponSkinConfig>()?.shotEvent, made.Get<UnitDeathEffectObjectProvider>()?.Value.onNonCriticalDeath, made.GetInChildren<SoundSource>()?.Sound]
            where sound != null && !sounds.Sounds.ContainsKey(sound)
            select $"{Faults.PlaceOf($"{address}.xml", sound)}: there is no sound '{sound}'");
    }

    /// <summary>
    /// The closing slash keeps out folders whose names merely begin alike.
    /// </summary>
    static TheoryData<string> ScenesIn(string folder) => new(Assets.Addresses("scenes").Where(address => address.StartsWith($"scenes/{folder}/")));

    static AssetStore OpenContent()
    {
        // The layers are defined before the store is opened, and so before any prefab is loaded.
        GameLayers.Define();
        return new AssetStore(AssetStore.FindContent());
    }

    /// <summary>
    /// Expects a map that has just been generated, since it tracks whatever spots the tree holds at
    /// the moment.
    /// </summary>
    void CheckSpots(MapGenerator map, string variant)
    {
        var ground = map.surface.Mesh;
        var ways = scenes.Track<SpawnSpotProvider>().Where(spot => !spot.Value.flying).ToArray();
        var spots = scenes.Track<ShootSpotProvider>().ToArray();
        foreach (var range in Enum.GetValues<WeaponRange>())
        {
            Assert.True(spots.Any(spot => spot.Value.range == range && spot.Value.bossOnly && !spot.Value.flying), $"{variant}: no {range} spot for a boss");
            Assert.True(scenes.Track<TeleportSpotProvider>().Count(spot => spot.Value.range == range) >= 2, $"{variant}: a jumper needs two {range} spots");
        }
        Assert.True(spots.Count(spot => spot.Value is { bossOnly: false, flying: false }) >= MostEnemies, variant);
        // Either both exist or neither: a flying boss needs a place to appear and a place to shoot
        // from.
        Assert.Equal(spots.Any(spot => spot.Value is { bossOnly: true, flying: true }), scenes.Track<SpawnSpotProvider>().Any(spot => spot.Value.onlyFlyingBoss));

        // One path serves all searches, as only their success is asked. Every spot on the ground,
        // a boss's too, must be reached from every spawn spot on the ground, so 8 spots and 3
        // spawn spots make 24 searches.
        var path = new NavigationPath();
        foreach (var spot in spots.Where(spot => !spot.Value.flying))
            foreach (var way in ways)
                Assert.True(ground.FindPath(way.Transform.Position, spot.Transform.Position, path), $"{variant}: no way from {way.Transform.Position} to {spot.Transform.Position}");

        // Jumpers need no way, only something to land on.
        var physics = new PhysicsWorld(scenes);
        // Starting 0.1 above and reaching 0.2 down, the ray accepts ground up to 0.1 above or
        // below the spot.
        foreach (var place in scenes.Track<TeleportSpotProvider>().Select(spot => spot.Transform.Position))
            Assert.True(physics.Raycast(place + Vector3.UnitY * 0.1f, -Vector3.UnitY, 0.2f, LayerMask.All, out _), $"{variant}: nothing to stand on at {place}");
    }
}
