/*
 * Places recipes as scenery in a scene tree and checks their meshes, solids, ground and colours,
 * and what is left out of sight. The constructor writes a crate that most streets here use. Place
 * writes a street's text, adds it to the tree and waits for its meshes; Add does the same and
 * returns the near mesh. Sceneries placed by one test stay in its tree together until Dispose
 * clears it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Figures;
using Engine.Physics;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Figures;

public sealed class SceneryTests : IDisposable
{
    readonly TemporaryContent content = new();
    readonly SceneTree scenes = new();

    /// <summary>
    /// A cube of 1 whose centre is 0.5 high, so it stands on the ground from 0 to 1, with a solid
    /// box of the same size.
    /// </summary>
    public SceneryTests() => content.With("scenery/Crate.txt", "colours wood=#8A5F3C\nbox 0,.5,0 1,1,1 wood\nsolid 0,.5,0 1,1,1");

    public void Dispose()
    {
        scenes.Clear();
        content.Dispose();
    }

    // A player sees a dozen streets. Only one may stay in memory at a time, also while something still refers to an object of another.
    [Fact]
    public void A_street_that_was_left_lets_go_of_its_meshes()
    {
        var (street, mesh) = ShowAndLeave();
        // The thread that made the mesh may still be busy with it.
        Assert.True(SpinWait.SpinUntil(() => IsGone(mesh), TimeSpan.FromSeconds(30)));
        // Keeps the destroyed street reachable during the whole wait, so the mesh has to go
        // although its street is still referred to.
        GC.KeepAlive(street);

        static bool IsGone(WeakReference mesh)
        {
            // A weak reference dies only when the collector runs, so each poll forces a
            // collection.
            GC.Collect();
            return !mesh.IsAlive;
        }

        // Inlined, its locals could live on in the caller's frame and hold the mesh; this way the
        // weak reference alone gets out.
        [MethodImpl(MethodImplOptions.NoInlining)]
        (SceneObject, WeakReference) ShowAndLeave()
        {
            var street = new SceneObject("Street", scenes.Root);
            var mesh = new WeakReference(Add("use Crate 0,0,0", above: street));
            street.Destroy();
            return (street, mesh);
        }
    }

    [Fact]
    public void Solid_boxes_stop_shots_wherever_their_recipe_is_used()
    {
        var physics = new PhysicsWorld(scenes);
        Add("~ use Crate 4,0,5 scale=2\n*2:0,0,10 use Crate 0,0,5 turn=0,45,0");

        // At scale 2 the crate at depth 5 reaches 1 forward, so it is hit at 4, and its mirror
        // image too. The crate turned by 45 degrees points an edge at the ray, half a diagonal or
        // 0.71 before its centre, which gives 4.29.
        foreach (var (x, distance) in (ReadOnlySpan<(float, float)>)[(4, 4), (-4, 4), (0, 5 - MathF.Sqrt(0.5f))])
        {
            Assert.True(physics.Raycast(new Vector3(x, 0.5f, 0), Vector3.UnitZ, 50, Layer.Default, out var hit));
            Assert.Equal(distance, hit.Distance, 2);
        }
        // This ray passes between the turned crate, which ends at 0.71, and the large one, which
        // begins at 3.
        Assert.False(physics.Raycast(new Vector3(2.5f, 0.5f, 0), Vector3.UnitZ, 50, Layer.Default, out _));
    }

    [Fact]
    public void Whatever_is_drawn_lies_between_two_points_also_what_stops_no_shot()
    {
        Add("colours leaf=#407040\nbox 0,1,5 1,.1,1 leaf");
        var leaf = scenes.Track<Scenery>()[0];
        // The box now lies at x = 10 and height 1. The first line crosses it, the second begins
        // above it, and the third passes where it was before the move.
        leaf.Transform.Position = new Vector3(10, 0, 0);

        Assert.True(leaf.IsBetween(new Vector3(10, 0, 5), new Vector3(10, 3, 5)));
        Assert.False(leaf.IsBetween(new Vector3(10, 2, 5), new Vector3(10, 3, 5)));
        Assert.False(leaf.IsBetween(new Vector3(0, 0, 5), new Vector3(0, 3, 5)));
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(6)]
    public void Things_stand_on_the_ground_however_it_rises(float cell)
    {
        const int Crates = 30;
        var scenery = Place($"colours sand=#CFA068\nground -10,0/10,20 sand hills=4 cell={cell}\nscatter {Crates} Crate -9,1/9,19 1,1");
        scenery.TryGetMeshes(out var near, out var far);
        foreach (var mesh in (MeshData[])[near!, far!])
        {
            // Colours tell the two apart: sand has a red of 207, wood of 138. Three indices in a
            // row make one face of the ground.
            var soil = mesh.Indices.Select(index => mesh.Vertices[index]).Where(corner => corner.Colour.R > 180).Select(corner => corner.Position).Chunk(3).ToArray();
            var wood = mesh.Vertices.Where(corner => corner.Colour.R < 180).Select(corner => corner.Position).ToArray();
            var heights = new List<float>();
            // All crates have the same number of vertices, one crate after the other, so equal
            // chunks separate them.
            foreach (var crate in wood.Chunk(wood.Length / Crates))
            {
                var middle = crate.Aggregate(Vector3.Add) / crate.Length;
                // First throws if no face lies below the crate, so one beside the ground fails as
                // well.
                heights.Add(soil.Select(face => HeightOn(face, middle)).OfType<float>().First());
                Assert.Equal(0.5f, middle.Y - heights[^1], 0.03f);
            }
            // Makes sure that the ground really rises; on a flat one the check above would prove
            // little.
            Assert.True(heights.Max() - heights.Min() > 1.5f);
        }

        // Expresses the point, seen from above, as shares of two edges, and applies these shares
        // to the heights. With corners (0,0,0), (1,2,0), (0,0,1) and a point at x 0.5, z 0.25, the
        // shares are 0.5 and 0.25 and the height is 1. Outside the face the result is null, also
        // for an upright face: its area is 0, and the quotients fail the comparison.
        static float? HeightOn(Vector3[] face, Vector3 point)
        {
            var (a, b) = (face[1] - face[0], face[2] - face[0]);
            var (x, z, area) = (point.X - face[0].X, point.Z - face[0].Z, a.X * b.Z - a.Z * b.X);
            var (alongA, alongB) = ((x * b.Z - z * b.X) / area, (a.X * z - a.Z * x) / area);
            return alongA >= 0 && alongB >= 0 && alongA + alongB <= 1 ? face[0].Y + alongA * a.Y + alongB * b.Y : null;
        }
    }

    [Fact]
    public void What_nobody_can_see_from_the_lane_is_left_out()
    {
        const string street = "colours wall=#FFFFFF\nbox 0,6,10 40,12,.5 wall\nuse Crate 0,0,14\nuse Crate 0,0,5";
        var everything = Add(street);
        var seen = Add($"lane 3 -10,8\n{street}");

        Assert.True(everything.Max.Z > 14);
        // The back of the wall is at 10.25, while the hidden crate would reach 14.5.
        Assert.True(seen.Max.Z < 11, "the crate behind the wall is still there");
        Assert.True(seen.Indices.Count < everything.Indices.Count / 2);
        // The near crate keeps its front at 4.5. Its back at 5.5 faces away from the lane and is
        // gone, unless the lane says "around".
        Assert.Contains(seen.Vertices, corner => corner.Position.Z < 5 && corner.Normal.Z < -0.9f);
        Assert.False(ShowsBackOfNearCrate(seen));
        Assert.True(ShowsBackOfNearCrate(Add($"lane 3 -10,8 around\n{street}")));

        static bool ShowsBackOfNearCrate(MeshData mesh) =>
            mesh.Indices.Chunk(3).Any(face => face.All(index => mesh.Vertices[index] is { Normal.Z: > 0.9f, Position.Z: > 5 and < 6 }));
    }

    // The tower hides the crate only from those who stand right before it.
    [Fact]
    public void What_is_far_away_stays_if_any_part_of_the_lane_sees_it() =>
        Assert.True(Add("lane 3 -100,8\ncolours wall=#FFFFFF\nbox 0,6,12 8,12,1 wall\nuse Crate -15,0,100").Max.Z > 99);

    [Fact]
    public void A_palette_paints_everything_below_it_but_for_what_has_paint_of_its_own()
    {
        var street = new SceneObject("Street", scenes.Root);
        // The palette sits on the parent, and the crate placed below it takes its wood from there.
        // The second crate has its own paint, which goes before the palette.
        street.Add(new Palette { Colours = "wood=#102030" });
        Assert.Equal("#102030", Add("use Crate 0,0,0", above: street).Vertices[0].Colour.ToString());
        Assert.Equal("#405060", Add("use Crate 0,0,0", "wood=#405060", street).Vertices[0].Colour.ToString());
    }

    MeshData Add(string text, string paint = "", SceneObject? above = null)
    {
        Assert.True(Place(text, paint, above).TryGetMeshes(out var near, out _));
        return near;
    }

    Scenery Place(string text, string paint = "", SceneObject? above = null)
    {
        var recipe = content.With("scenery/Street.txt", text).Open().Load<FigureRecipe>("scenery/Street");
        var scenery = new SceneObject("Scenery", above ?? scenes.Root).Add(new Scenery { Recipe = recipe, Paint = paint });
        scenery.Prepare().Wait();
        return scenery;
    }
}
