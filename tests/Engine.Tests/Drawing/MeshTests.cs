/*
 * Checks the meshes that MeshData.Of builds from shapes: their volume, closed surface, bounds,
 * sharing and daylight. The helpers at the end measure a mesh from its index list alone, three
 * indices to a triangle, so one test can cover every kind of shape in Solids. The daylight tests
 * read the Openness of vertices picked by normal and position.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Shapes;

namespace Engine.Tests.Drawing;

public sealed class MeshTests
{
    /// <summary>
    /// The numbers are the volumes of the ideal bodies. The cone is 3.14 x 1 x 3 / 3 = 3.14, the
    /// ring 3.14 x (4 - 1) x 1 = 9.42, and the L-shaped plate has an area of 3 and a depth of 2.
    /// Its outline is given once in each direction, and both must face outwards.
    /// </summary>
    public static TheoryData<Shape, float> Solids => new()
    {
        { new Box { Size = new Vector3(1, 2, 3), Bevel = 0 }, 6 },
        { new Box { Size = new Vector3(1, 2, 3), Bevel = 0.01f }, 6 },
        { new Box { Size = new Vector3(1, 2, 3), Taper = new Vector2(0.5f, 1) }, 4.5f },
        { new Ball { Size = new Vector3(2, 2, 2) }, 4.19f },
        { new Ball { Size = new Vector3(2, 2, 2), From = 0 }, 2.09f },
        { new Ball { Size = new Vector3(2, 2, 2), Roundness = 0.6f }, 6.01f },
        { new Cylinder { Radius = 1, Height = 2 }, 6.28f },
        { new Cylinder { Radius = 1, Height = 3, Taper = 0 }, 3.14f },
        { new Turned { Outline = Outline.Parse("1,0 2,0 2,1 1,1 1,0") }, 9.42f },
        { new Plate { Outline = Outline.Parse("0,0 2,0 2,1 1,1 1,2 0,2"), Depth = 2, Bevel = 0.01f }, 6 },
        { new Plate { Outline = Outline.Parse("0,2 1,2 1,1 2,1 2,0 0,0"), Depth = 2, Bevel = 0 }, 6 },
        { new Hull { Size = new Vector3(2, 1, 4) }, 4.5f },
        { new Hull { Size = new Vector3(2, 1, 4), Band = new Vector2(0.5f, 1) }, 3 },
        { new Hull { Size = new Vector3(2, 1, 4), Band = new Vector2(0.5f, 1), Wall = 0.1f }, 0.63f },
    };

    [Theory]
    [MemberData(nameof(Solids))]
    public void Every_shape_is_closed_faces_outwards_and_has_its_size(Shape shape, float volume)
    {
        // Flat facets lie inside a round surface and bevels cut edges off, so the range allows far
        // more loss than gain.
        Assert.InRange(Volume(MeshData.Of([shape])), volume * 0.9f, volume * 1.01f);
        // The mirrored copy doubles the volume. Were its triangles not turned round again, its
        // negative volume would cancel that of the first.
        Assert.InRange(Volume(MeshData.Of([shape with { At = new Vector3(5, 5, 5), Turn = new Vector3(30, 60, 90), Mirrored = true }])), volume * 1.8f, volume * 2.02f);
        Assert.Equal(0, OpenEdges(MeshData.Of([shape])));
    }

    [Fact]
    public void Copies_stand_in_a_row_and_a_mirrored_part_on_both_sides()
    {
        var shelf = MeshData.Of([new Box { At = new Vector3(2, 0.5f, 0), Count = 3, Step = new Vector3(0, 2, 0), Mirrored = true }]);

        // The centres stand at heights 0.5, 2.5 and 4.5, so the top is at 5. The mirror plane is X
        // = 0, which takes the side at 2.5 to -2.5.
        Assert.Equal(new Vector3(-2.5f, 0, -0.5f), shelf.Min);
        Assert.Equal(new Vector3(2.5f, 5, 0.5f), shelf.Max);
    }

    [Fact]
    public void Things_made_of_equal_shapes_share_one_mesh()
    {
        Mesh Crate(string colour) => new() { Shapes = [new Box { Colour = Colour.Parse(colour) }, new Plate { Outline = Outline.Parse("0,0 1,0 1,1") }] };

        // The two calls build separate shapes and outlines, so sharing has to go by their values
        // and not by reference.
        Assert.Same(Crate("#8A5F3C").Data, Crate("#8A5F3C").Data);
        Assert.NotSame(Crate("#8A5F3C").Data, Crate("#2F8F8A").Data);
    }

    [Fact]
    public void Daylight_fades_towards_the_floor_and_under_a_roof()
    {
        var hut = MeshData.Of([
            new Box { Size = new Vector3(2, 2, 2), At = new Vector3(0, 1, 0) },
            new Box { Size = new Vector3(4, 0.2f, 4), At = new Vector3(0, 2.5f, 0) },
        ]);

        // Takes the darkest vertex of the front wall near a height. Min throws when there is none,
        // so the wall needs vertices around height 1 and not just at its corners.
        float WallAt(float height) => hut.Vertices.Where(vertex => vertex.Normal.Z < -0.9f && MathF.Abs(vertex.Position.Y - height) < 0.4f).Min(vertex => vertex.Openness);
        var roof = hut.Vertices.Where(vertex => vertex.Normal.Y > 0.9f && vertex.Position.Y > 2.5f);

        Assert.True(WallAt(0) < WallAt(1));
        Assert.True(WallAt(2) < WallAt(1));
        Assert.All(roof, vertex => Assert.Equal(1, vertex.Openness, 0.01f));
    }

    [Fact]
    public void A_wall_does_not_turn_black_where_a_part_covers_its_corners()
    {
        var wall = MeshData.Of([
            new Box { Size = new Vector3(0.8f, 0.8f, 0.2f), At = new Vector3(0, 5, 0) },
            new Box { Size = new Vector3(0.9f, 0.2f, 0.3f), At = new Vector3(0, 4.65f, 0) },
        ]);

        // The second box reaches from 4.55 to 4.75 and is wider and deeper than the wall, so the
        // wall's lower corners at 4.6 lie inside it. They must still keep some light.
        Assert.All(wall.Vertices, vertex => Assert.InRange(vertex.Openness, 0.2f, 1));
    }

    /// <summary>
    /// Adds up the signed tetrahedra between the origin and each triangle; each product is six
    /// times such a volume. Parts outside the body cancel out, and a mesh that faces inwards gets a
    /// negative sum.
    /// </summary>
    static float Volume(MeshData mesh)
    {
        var sum = 0f;
        for (var i = 0; i < mesh.Indices.Count; i += 3)
            sum += Vector3.Dot(Corner(mesh, i), Vector3.Cross(Corner(mesh, i + 1), Corner(mesh, i + 2)));
        return sum / 6;
    }

    // Each edge of a closed mesh belongs to two triangles, which run along it in opposite directions.
    static int OpenEdges(MeshData mesh)
    {
        var edges = new Dictionary<(Vector3, Vector3), int>();
        for (var i = 0; i < mesh.Indices.Count; i++)
        {
            // The third corner of a triangle leads back to its first: index 5 is followed by 3.
            // Rounding lets vertices meet that share a place but were computed separately.
            var (from, to) = (Rounded(Corner(mesh, i)), Rounded(Corner(mesh, i % 3 == 2 ? i - 2 : i + 1)));
            edges[(from, to)] = edges.GetValueOrDefault((from, to)) + 1;
            edges[(to, from)] = edges.GetValueOrDefault((to, from)) - 1;
        }
        // An open edge leaves +1 in one direction and -1 in the other, so counting the positive
        // ones counts it once.
        return edges.Values.Count(balance => balance > 0);
    }

    static Vector3 Corner(MeshData mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

    static Vector3 Rounded(Vector3 point) => new(MathF.Round(point.X, 3), MathF.Round(point.Y, 3), MathF.Round(point.Z, 3));
}
