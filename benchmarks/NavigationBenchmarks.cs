/*
 * Times the building of a navigation surface among 100 turned crates, then path searches across it
 * and searches for the nearest open place. The crates must be in the tree before the surface is
 * built, and the build is measured first because the searches use its mesh. Both searches share
 * the same 100 pairs of ends.
 */
using System.Numerics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;

namespace Benchmarks;

public sealed class NavigationBenchmarks : IBenchmarks
{
    readonly SceneTree tree = new();
    /// <summary>
    /// The fixed seed gives the same crates and ends on each run. An extra draw anywhere shifts
    /// those that follow.
    /// </summary>
    readonly Random random = new(1);

    public string Area => "Navigation";

    public void Run(Report report)
    {
        for (var i = 0; i < 100; i++)
            AddObstacle();
        var surface = new SceneObject("Street", tree.Root).Add(new NavigationSurface { Size = new Vector2(60, 80) });
        var mesh = surface.Mesh;
        var path = new NavigationPath();
        var ends = new (Vector3 From, Vector3 To)[100];
        // By reference, so that the assignment writes into the array.
        foreach (ref var pair in ends.AsSpan())
            pair = (new Vector3(Spread(28), 0, -39), new Vector3(Spread(28), 0, 39));

        report.Measure("build a battle map with 100 obstacles", "100 ms", 1, () => surface.Build());
        report.Measure("a path across the battle map", "0.1 ms", ends.Length, () =>
        {
            foreach (var (from, to) in ends)
                mesh.FindPath(from, to, path);
        });
        report.Measure("the nearest open place", "0.01 ms", ends.Length, () =>
        {
            // Starts halfway between two ends, at z 0, in the middle of the crates.
            foreach (var (from, to) in ends)
                mesh.Sample((from + to) / 2, 100, out _);
        });
    }

    void AddObstacle()
    {
        var item = new SceneObject("Crate", tree.Root);
        item.Transform.Place(new Vector3(Spread(30), 1, Spread(38)), Quaternion.CreateFromAxisAngle(Vector3.UnitY, Spread(3)));
        item.Add(new Collider { Size = new Vector3(1 + random.NextSingle() * 4, 2, 1) });
    }

    /// <summary>
    /// From -most up to, but not including, most: a draw of 0.25 with most 30 gives -15.
    /// </summary>
    float Spread(float most) => (random.NextSingle() * 2 - 1) * most;
}
