using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>Finds out how much daylight reaches each corner of a mesh, by short rays against the mesh itself.</summary>
/// <remarks>Corners and folds grow darker, which is most of what makes simple shapes look solid.</remarks>
static class Daylight
{
    const int Rays = 32;

    // A corner can't be seen if more of its rays than this meet walls from behind, for it is buried in another shape, or if less daylight than this reaches it.
    const float BuriedFrom = 0.45f;
    const float CoveredBelow = 0.06f;

    static readonly Vector3[] Directions = [.. Enumerable.Range(0, Rays).Select(CosineDirection)];

    /// <summary>Sets the openness of all vertices.</summary>
    public static void Bake(Vertex[] vertices, int[] indices)
    {
        var (low, high) = Vertex.Bounds(vertices);
        var reach = Math.Clamp((high.Y - low.Y) * 0.4f, 0.1f, 1.5f);
        // What begins at height 0 stands on a floor, and the floor takes light away too.
        Bake(vertices, indices, reach, low.Y > -0.01f ? 0 : float.NegativeInfinity);
    }

    /// <summary>Sets the openness of all vertices that are fully open until now. Walls farther away than the reach take no light.</summary>
    public static void Bake(Vertex[] vertices, int[] indices, float reach, float floor)
    {
        if (indices.Length > 0)
            Bake(vertices, indices, new TriangleTree(vertices, indices), reach, floor);
    }

    /// <summary>Sets the openness when the walls are known already. They may be more than the mesh itself.</summary>
    public static void Bake(Vertex[] vertices, int[] indices, TriangleTree walls, float reach, float floor)
    {
        Parallel.For(0, vertices.Length, i =>
        {
            if (vertices[i].Openness == 1)
                vertices[i].Openness = Openness(vertices[i], walls, reach, floor);
        });
        FillHidden(vertices, indices);
    }

    static Vector3 CosineDirection(int ray)
    {
        const float GoldenAngle = 2.399963f;
        var part = (ray + 0.5f) / Rays;
        var (x, y) = MathF.SinCos((ray + 0.5f) * GoldenAngle);
        return new Vector3(x * MathF.Sqrt(part), y * MathF.Sqrt(part), MathF.Sqrt(1 - part));
    }

    // Baking is over before the runtime would notice by itself that these methods are worth optimising.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float Openness(Vertex vertex, TriangleTree walls, float reach, float floor)
    {
        var side = Vector3.Normalize(Vector3.Cross(vertex.Normal, MathF.Abs(vertex.Normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(vertex.Normal, side);
        var origin = vertex.Position + vertex.Normal * (reach * 0.01f);
        var (open, behind) = (0f, 0);
        foreach (var local in Directions)
        {
            var direction = side * local.X + up * local.Y + vertex.Normal * local.Z;
            var distance = walls.Cast(origin, direction, reach, out var fromBehind);
            if (fromBehind)
                behind++;
            if (direction.Y < 0)
                distance = MathF.Min(distance, MathF.Max(0, (origin.Y - floor) / -direction.Y));
            var free = distance / reach;
            open += free * free;
        }
        open /= Rays;
        return behind > Rays * BuriedFrom || open < CoveredBelow ? -1 : open;
    }

    // Hidden corners still colour the triangles that come out of the other shape, so they take their neighbours' light.
    static void FillHidden(Vertex[] vertices, int[] indices)
    {
        for (var pass = 0; pass < 3; pass++)
            for (var i = 0; i < indices.Length; i++)
            {
                ref var vertex = ref vertices[indices[i]];
                var triangle = i - i % 3;
                if (vertex.Openness < 0)
                    vertex.Openness = MathF.Max(vertices[indices[triangle + (i + 1) % 3]].Openness, vertices[indices[triangle + (i + 2) % 3]].Openness);
            }
        foreach (ref var vertex in vertices.AsSpan())
            if (vertex.Openness < 0)
                vertex.Openness = 0.4f;
    }
}
