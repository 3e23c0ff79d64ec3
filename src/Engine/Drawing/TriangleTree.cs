using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// The triangles of a mesh in boxes within boxes, so that a ray finds the nearest of them quickly.
sealed class TriangleTree
{
    readonly Triangle[] triangles;
    readonly List<Node> nodes = [default];

    public TriangleTree(Vertex[] vertices, int[] indices)
    {
        triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = vertices[indices[i * 3]].Position;
            triangles[i] = new Triangle(corner, vertices[indices[i * 3 + 1]].Position - corner, vertices[indices[i * 3 + 2]].Position - corner);
        }
        Split(0, 0, triangles.Length);
    }

    /// The distance to the nearest triangle, or the reach.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Cast(Vector3 origin, Vector3 direction, float reach, out bool fromBehind)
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
