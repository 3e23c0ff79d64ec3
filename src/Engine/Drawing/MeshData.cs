using Engine.Drawing.Shapes;

namespace Engine.Drawing;

/// <summary>A finished mesh: corners, and three indices a triangle. Seen from outside, a triangle's corners run clockwise.</summary>
public sealed class MeshData
{
    static readonly Dictionary<Recipe, MeshData> Baked = [];

    readonly Vertex[] vertices;
    readonly int[] indices;
    TriangleTree? triangles;

    internal MeshData(Vertex[] vertices, int[] indices)
    {
        (this.vertices, this.indices) = (vertices, indices);
        (Min, Max) = Vertex.Bounds(vertices);
    }

    /// <summary>All corners.</summary>
    public IReadOnlyList<Vertex> Vertices => vertices;

    /// <summary>Which corners make a triangle.</summary>
    public IReadOnlyList<int> Indices => indices;

    /// <summary>Which bones move each corner; empty for a thing that keeps its form.</summary>
    public IReadOnlyList<BoneBlend> Bones { get; internal init; } = [];

    /// <summary>The lowest coordinates of any corner.</summary>
    public Vector3 Min { get; private set; }

    /// <summary>The highest coordinates of any corner.</summary>
    public Vector3 Max { get; private set; }

    /// <summary>The mesh that some shapes make together. Equal shapes share one mesh, so it is made once however many objects show it.</summary>
    public static MeshData Of(IEnumerable<Shape> shapes)
    {
        var recipe = new Recipe([.. shapes]);
        if (Baked.TryGetValue(recipe, out var known))
            return known;
        var builder = new MeshBuilder();
        foreach (var shape in recipe.Shapes)
            shape.AddTo(builder);
        return Baked[recipe] = builder.Finish();
    }

    /// <summary>Lets the mesh count as larger, about the same middle, when it is asked whether it can be seen. Call it before the mesh is first drawn.</summary>
    public void ExtendBounds(float factor)
    {
        var (middle, half) = ((Min + Max) / 2, (Max - Min) / 2 * factor);
        (Min, Max) = (middle - half, middle + half);
    }

    /// <summary>Whether any triangle lies between two points. The first question takes longer.</summary>
    public bool IsBetween(Vector3 one, Vector3 other)
    {
        triangles ??= new TriangleTree(vertices, indices);
        var (way, nothing) = (other - one, 0);
        var length = way.Length();
        return triangles.IsBlocked(one, way / length, length, ref nothing);
    }

    readonly struct Recipe(Shape[] shapes) : IEquatable<Recipe>
    {
        public Shape[] Shapes => shapes;

        public bool Equals(Recipe other) => shapes.AsSpan().SequenceEqual(other.Shapes);

        public override bool Equals(object? other) => other is Recipe recipe && Equals(recipe);

        public override int GetHashCode()
        {
            var hash = new HashCode();
            foreach (var shape in shapes)
                hash.Add(shape);
            return hash.ToHashCode();
        }
    }
}
