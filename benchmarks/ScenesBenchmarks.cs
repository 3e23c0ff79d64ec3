/*
 * Times a prefab of 20 objects in three ways: read from its document, made and destroyed, and
 * taken from a pool and returned. The public Run writes the document into a temporary folder and
 * deletes the folder afterwards, even when a measurement throws. The private Run loads the prefab
 * and measures. Instances go into one scene tree, and EndFrame closes each round of 100 so that
 * its work is counted too.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Ecs;
using Engine.Scenes;
using Velmora.Pools;

namespace Benchmarks;

public sealed class ScenesBenchmarks : IBenchmarks
{
    public string Area => "Scenes";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // 19 parts and the root make 20 objects. The attributes carry a number, a vector and a
            // reference, and each part refers to Part 1, the first of them to itself.
            var parts = string.Concat(Enumerable.Range(1, 19).Select(i =>
                $"<Object name='Part {i}' at='0 {i} 0' turn='0 15 0'><BenchmarkPart strength='{i}' offset='1 2 3' core='Part 1'/></Object>"));
            File.WriteAllText(Path.Combine(folder.FullName, "Turret.xml"), $"<Prefab><BenchmarkProvider rank='3'/>{parts}</Prefab>");
            Run(report, folder.FullName);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static void Run(Report report, string content)
    {
        var tree = new SceneTree();
        var turret = new AssetStore(content).Load<Prefab>("Turret");
        // A new store for each call, so that no prefab kept by an earlier store can answer in
        // place of the document.
        report.Measure("prefab of 20 objects read from its document", "", 1, () => new AssetStore(content).Load<Prefab>("Turret"));
        report.Measure("prefab of 20 objects made and destroyed", "20 us", 100, () =>
        {
            for (var i = 0; i < 100; i++)
                turret.Instantiate(Vector3.Zero, Quaternion.Identity, tree.Root).Destroy();
            EndFrame(tree);
        });

        // The pool gets its tree before the first Instantiate below.
        GameObjectPool.Initialize(tree);
        report.Measure("the same taken from its pool and returned", "5 us", 100, () =>
        {
            for (var i = 0; i < 100; i++)
                GameObjectPool.Destroy(GameObjectPool.Instantiate(turret, Vector3.One, Quaternion.Identity));
            EndFrame(tree);
        });
        // The default world is shared by the whole process, so it is disposed only when the last
        // round is over.
        World.Default.Dispose();
    }

    static void EndFrame(SceneTree tree)
    {
        // The tree is updated before the world commits, with a step of zero so that no game time
        // passes.
        tree.Update(0);
        World.Default.Commit();
    }
}

/// <summary>
/// Named in the document that Run writes, with its properties as attributes; a new name here must
/// be changed there too.
/// </summary>
sealed class BenchmarkPart : Component
{
    public float Strength { get; set; }
    public Vector3 Offset { get; set; }
    public Transform? Core { get; set; }
}

public struct BenchmarkComponent
{
    public int Rank;
}

/// <summary>
/// Stands on the root of the prefab, where rank='3' is meant for the component's Rank.
/// </summary>
sealed class BenchmarkProvider : Provider<BenchmarkComponent>;
