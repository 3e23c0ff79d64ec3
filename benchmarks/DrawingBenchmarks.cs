/*
 * Times making a mesh from shapes, finding one for equal shapes and placing points on the screen.
 * The variant passed to Shapes separates the first two cases: it is new in each round of the first
 * and fixed in the second.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Drawing.Shapes;
using Engine.Scenes;

namespace Benchmarks;

/// <summary>Meshes are made from shapes while a scene loads; places on the screen are asked for all the time.</summary>
public sealed class DrawingBenchmarks : IBenchmarks
{
    public string Area => "Drawing";

    public void Run(Report report)
    {
        var round = 0;
        // A fresh variant makes shapes unlike those of earlier rounds. It starts at 1, which
        // leaves 0 to the case below.
        report.Measure("make a mesh of 40 shapes", "20 ms", 1, () => MeshData.Of(Shapes(++round)));

        var known = Shapes(0);
        report.Measure("find the mesh of equal shapes", "20 us", 1, () => MeshData.Of(known));

        var camera = new SceneObject("Camera", new SceneTree().Root).Add<Camera>();
        var sum = Vector3.Zero;
        report.Measure("place of a point on the screen", "100 ns", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
                sum += camera.WorldToScreen(new Vector3(i, 0, 10), new Vector2(540, 960));
        });
    }

    /// <summary>
    /// The variant is the height of all 40 shapes.
    /// </summary>
    static List<Shape> Shapes(int variant) =>
    [
        .. Enumerable.Range(0, 20).Select(i => new Ball { Size = new Vector3(0.3f), At = new Vector3(i * 0.1f, variant, 0) }),
        .. Enumerable.Range(0, 20).Select(i => new Box { Size = new Vector3(0.3f), At = new Vector3(i * 0.1f, variant, 0.2f) }),
    ];
}
