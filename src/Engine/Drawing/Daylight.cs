using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>Finds out how much daylight reaches each corner of a mesh, by short rays against the mesh itself.</summary>
/// <remarks>Corners and folds grow darker, which is most of what makes simple shapes look solid.</remarks>
sealed class Daylight
{
    const int Rays = 32;

    // Nobody sees a corner that is buried in another shape, where many rays meet walls from behind, or covered by one.
    const float BuriedFrom = 0.45f;
    const float CoveredBelow = 0.06f;

    static readonly Vector3[] Directions = [.. Enumerable.Range(0, Rays).Select(CosineDirection)];

    readonly Triangle[] triangles;
    readonly List<Node> nodes = [default];

    Daylight(Vertex[] vertices, int[] indices)
    {
        triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = vertices[indices[i * 3]].Position;
            triangles[i] = new Triangle(corner, vertices[indices[i * 3 + 1]].Position - corner, vertices[indices[i * 3 + 2]].Position - corner);
        }
        Split(0, 0, triangles.Length);
    }

    /// Sets the openness of all vertices.
    public static void Bake(Vertex[] vertices, int[] indices)
    {
        if (indices.Length == 0)
            return;
        var (low, high) = (vertices[0].Position, vertices[0].Position);
        foreach (var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        var reach = Math.Clamp((high.Y - low.Y) * 0.4f, 0.1f, 1.5f);
        // What begins at height 0 stands on a floor, and the floor takes light away too.
        var floor = low.Y > -0.01f ? 0 : float.NegativeInfinity;

        var daylight = new Daylight(vertices, indices);
        Parallel.For(0, vertices.Length, i => vertices[i].Openness = daylight.Openness(vertices[i], reach, floor));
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
    float Openness(Vertex vertex, float reach, float floor)
    {
        var side = Vector3.Normalize(Vector3.Cross(vertex.Normal, MathF.Abs(vertex.Normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var up = Vector3.Cross(vertex.Normal, side);
        var origin = vertex.Position + vertex.Normal * (reach * 0.01f);
        var (open, behind) = (0f, 0);
        foreach (var local in Directions)
        {
            var direction = side * local.X + up * local.Y + vertex.Normal * local.Z;
            var distance = Cast(origin, direction, reach, out var fromBehind);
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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Split(int node, int start, int count)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var (firstCentre, lastCentre) = (low, high);
        var part = triangles.AsSpan(start, count);
        foreach (ref readonly var triangle in part)
        {
            (low, high) = (Vector3.Min(low, triangle.Low), Vector3.Max(high, triangle.High));
            (firstCentre, lastCentre) = (Vector3.Min(firstCentre, triangle.Centre), Vector3.Max(lastCentre, triangle.Centre));
        }
        if (count <= 4)
        {
            nodes[node] = new Node(low, high, start, count);
            return;
        }

        var size = lastCentre - firstCentre;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        var middle = (firstCentre[axis] + lastCentre[axis]) / 2;
        var left = 0;
        for (var i = 0; i < count; i++)
            if (part[i].Centre[axis] < middle)
                (part[left], part[i], left) = (part[i], part[left], left + 1);
        if (left == 0)
            left = count / 2; // all in one place

        var children = nodes.Count;
        nodes.AddRange([default, default]);
        nodes[node] = new Node(low, high, children, 0);
        Split(children, start, left);
        Split(children + 1, start + left, count - left);
    }

    // The distance to the nearest wall, or the reach.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Cast(Vector3 origin, Vector3 direction, float reach, out bool fromBehind)
    {
        fromBehind = false;
        var inverse = Vector3.One / direction;
        Span<int> waiting = stackalloc int[64];
        var left = 1;
        while (left > 0)
        {
            var node = nodes[waiting[--left]];
            if (!node.IsHit(origin, inverse, reach))
                continue;
            if (node.Count == 0)
            {
                waiting[left++] = node.Start;
                waiting[left++] = node.Start + 1;
                continue;
            }
            foreach (ref readonly var triangle in triangles.AsSpan(node.Start, node.Count))
                if (triangle.IsHit(origin, direction, ref reach, out var back))
                    fromBehind = back;
        }
        return reach;
    }

    // A box around some triangles. With a count of 0 it holds two smaller boxes instead.
    readonly record struct Node(Vector3 Low, Vector3 High, int Start, int Count)
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public bool IsHit(Vector3 origin, Vector3 inverse, float reach)
        {
            var (first, second) = ((Low - origin) * inverse, (High - origin) * inverse);
            var (enter, leave) = (Vector3.Min(first, second), Vector3.Max(first, second));
            return MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0)) <= MathF.Min(MathF.Min(leave.X, leave.Y), MathF.Min(leave.Z, reach));
        }
    }

    readonly record struct Triangle(Vector3 Corner, Vector3 First, Vector3 Second)
    {
        public Vector3 Low => Corner + Vector3.Min(Vector3.Zero, Vector3.Min(First, Second));

        public Vector3 High => Corner + Vector3.Max(Vector3.Zero, Vector3.Max(First, Second));

        public Vector3 Centre => Corner + (First + Second) / 3;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public bool IsHit(Vector3 origin, Vector3 direction, ref float reach, out bool fromBehind)
        {
            var across = Vector3.Cross(direction, Second);
            var facing = Vector3.Dot(First, across);
            fromBehind = facing < 0;
            if (MathF.Abs(facing) < 1e-12f)
                return false;
            var offset = origin - Corner;
            var u = Vector3.Dot(offset, across) / facing;
            var turned = Vector3.Cross(offset, First);
            var v = Vector3.Dot(direction, turned) / facing;
            var distance = Vector3.Dot(Second, turned) / facing;
            if (u < 0 || v < 0 || u + v > 1 || distance < 1e-4f || distance >= reach)
                return false;
            reach = distance;
            return true;
        }
    }
}
