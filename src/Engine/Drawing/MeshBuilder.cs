using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Collects the corners and triangles of a mesh. Triangles turn towards the normals of their corners, so mirrored and bent parts never end up inside out.</summary>
sealed class MeshBuilder
{
    readonly List<Vertex> vertices = [];
    readonly List<int> indices = [];

    /// <summary>What the next corners look like.</summary>
    public (Colour Colour, float Gloss, float Glow) Surface { get; set; } = (Colour.White, 0, 0);

    /// <summary>How finely round things are cut: 1 is usual, 0.5 makes half as many sides.</summary>
    public float Detail { get; init; } = 1;

    public int Count => vertices.Count;

    public Vector3 this[int vertex] => vertices[vertex].Position;

    /// <summary>Everything added from now on can be moved together.</summary>
    public (int Vertex, int Index) Mark => (vertices.Count, indices.Count);

    /// <summary>The corners that were added since a mark, to be bent into shape.</summary>
    public Span<Vertex> Since((int Vertex, int Index) mark) => CollectionsMarshal.AsSpan(vertices)[mark.Vertex..];

    /// <summary>How many sides all round things have that are added now; 0 leaves it to their size.</summary>
    public int FixedSides { get; set; }

    /// <summary>How many sides make a circle of this radius look round.</summary>
    public int Sides(float radius) => FixedSides > 0 ? FixedSides : (int)(Math.Clamp(9 + radius * 16, 8, 28) * Detail);

    public int Add(Vector3 position, Vector3 normal)
    {
        vertices.Add(new Vertex(position, Vector3.Normalize(normal), Surface.Colour, Surface.Gloss, Surface.Glow, 1));
        return vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        var (first, second, third) = (vertices[a], vertices[b], vertices[c]);
        var facing = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        if (facing.LengthSquared() < 1e-14f)
            return;
        if (Vector3.Dot(facing, first.Normal + second.Normal + third.Normal) < 0)
            (b, c) = (c, b);
        indices.AddRange([a, b, c]);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Joins two rows of corners of the same length.</summary>
    public void Strip(int first, int second, int length)
    {
        for (var i = 0; i < length - 1; i++)
            Quad(first + i, first + i + 1, second + i + 1, second + i);
    }

    /// <summary>Moves what was added since a mark. The matrix may turn and mirror, but not stretch.</summary>
    public void Move((int Vertex, int Index) mark, Matrix4x4 matrix)
    {
        foreach (ref var vertex in Since(mark))
        {
            vertex.Position = Vector3.Transform(vertex.Position, matrix);
            vertex.Normal = Vector3.TransformNormal(vertex.Normal, matrix);
        }
        if (matrix.GetDeterminant() < 0)
            TurnOver(mark);
    }

    /// <summary>Shows the other side of the triangles that were added since a mark.</summary>
    public void TurnOver((int Vertex, int Index) mark)
    {
        for (var i = mark.Index; i < indices.Count; i += 3)
            (indices[i + 1], indices[i + 2]) = (indices[i + 2], indices[i + 1]);
    }

    /// <summary>Everything as it is, before any daylight falls on it.</summary>
    public (Vertex[] Vertices, int[] Indices) ToArrays() => ([.. vertices], [.. indices]);

    public MeshData Finish()
    {
        var (corners, triangles) = ToArrays();
        Daylight.Bake(corners, triangles);
        return new MeshData(corners, triangles);
    }
}
