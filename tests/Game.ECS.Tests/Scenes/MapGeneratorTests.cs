/*
 * Checks the two map generators: one shows a single prepared segment for each distance, the other
 * lays a road out of prefabs and hides what is far. Objects are built by hand in a scene tree,
 * mostly inactive, so that being active proves the generator's work. Log messages are gathered for
 * the whole life of a test, because the choice between built and static ground shows only there.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Navigation;
using Engine.Scenes;
using Game.ECS.Scripts;

namespace Game.ECS.Tests.Scenes;

public sealed class MapGeneratorTests : IDisposable
{
    readonly SceneTree scenes = new();
    readonly List<string> log = [];

    public MapGeneratorTests() => Log.Written += Remember;

    public void Dispose()
    {
        // Log.Written is static and would keep calling this instance after its test.
        Log.Written -= Remember;
        scenes.Clear();
    }

    /// <summary>
    /// MakeMap gives 3 near, 1 mid and 2 far segments, so the highest choices are 2, 0 and 1. In
    /// the last row each number equals its count and is brought down to the last segment.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1, "Near 2, Mid 0, Far 1")]
    [InlineData(0, 0, 0, "Near 0, Mid 0, Far 0")]
    [InlineData(3, 1, 2, "Near 2, Mid 0, Far 1")] // a saved choice may be one too high
    public void One_piece_of_each_distance_is_shown_until_the_map_is_cleaned_up(int near, int mid, int far, string expected)
    {
        var map = MakeMap();
        map.Generate(near, mid, far);
        Assert.Equal(expected, string.Join(", ", map.content.Children.Where(child => child.Active).Select(child => child.Name)));
        Assert.True(map.additionalObjects![0].ActiveInHierarchy);

        map.Cleanup();
        Assert.DoesNotContain(map.content.Children.Append(map.content).Concat(map.additionalObjects), part => part.Active);
    }

    [Fact]
    public void Ground_that_came_with_the_scene_is_not_built_again()
    {
        var map = MakeMap();
        map.staticNavMesh = true;
        map.Generate(0, 0, 0);
        // This must be the only message, so any other entry written on the way also fails the
        // test.
        Assert.Equal(["[Map Generation] Nav Mesh Building is ready (static)"], log);
    }

    [Fact]
    public void The_road_goes_on_piece_by_piece_and_shows_only_what_is_near()
    {
        GameLayers.Define();
        var assets = new Engine.Assets.AssetStore(Engine.Assets.AssetStore.FindContent());
        var road = new SceneObject("Road", scenes.Root).Add(new TunnelMapGenerator
        {
            surface = new SceneObject("Ground", scenes.Root).Add<NavigationSurface>(),
            segmentPrefabs = [.. Enumerable.Repeat(assets.Load<Prefab>("prefabs/Road/Camp.prefab"), 4)],
            stepOffset = 20,
        });
        // Cleaning up before anything exists must do no harm, and generating twice still leaves
        // one road of four pieces, 20 apart.
        road.Cleanup();
        road.Generate();
        road.Generate();
        Assert.Equal([0f, 20, 40, 60], road.Object.Children.Select(segment => segment.Transform.Position.Z));

        // Along the road the pieces are 10, 10, 30 and 50 away from z = 10, so a distance of
        // exactly 30 still counts as near. The height of 500 is ignored, or nothing would be
        // shown.
        road.UpdateCulling(new Vector3(0, 500, 10), 30);
        Assert.Equal([true, true, true, false], road.generatedSegments.Select(segment => segment.Active));
    }

    void Remember(LogEntry entry) => log.Add(entry.Message);

    MapGenerator MakeMap()
    {
        // The content starts inactive, so its segments can only be seen once Generate has switched
        // it on as well.
        var map = new SceneObject("Street", scenes.Root).Add(new MapGenerator { content = new SceneObject("Content", scenes.Root) { Active = false } });
        map.surface = map.Object.Add<NavigationSurface>();
        map.additionalObjects = [new SceneObject("Flags", scenes.Root) { Active = false }];
        (map.nearSegments, map.midSegments, map.farSegments) = (Segments("Near", 3), Segments("Mid", 1), Segments("Far", 2));
        return map;

        List<SceneObject> Segments(string name, int count) =>
            [.. Enumerable.Range(0, count).Select(number => new SceneObject($"{name} {number}", map.content) { Active = false })];
    }
}
