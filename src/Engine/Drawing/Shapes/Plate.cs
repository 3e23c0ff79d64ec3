/*
 * Builds a solid mesh from a flat outline. Build brings the corners into counter-clockwise order,
 * adds four rim vertices for each corner, then the vertices of both faces, and joins them all by
 * index, so the index sums rest on that order of adding. AddFace fills a face by cutting ears,
 * which lets the outline have inward corners.
 */
namespace Engine.Drawing.Shapes;

/// <summary>A flat form that is cut out along an outline and given a thickness along Z.</summary>
public sealed record Plate : Shape
{
    /// <summary>The form's corners: X to the right, Y up. It closes by itself.</summary>
    public Outline Outline { get; set; }

    /// <summary>Thickness along Z.</summary>
    public float Depth { get; set; } = 0.1f;

    /// <summary>Width of the cut along both rims.</summary>
    public float Bevel { get; set; } = 0.02f;

    // Each corner of the outline is cut as well, so that light and dark lines run on around it.
    internal override void Build(MeshBuilder builder)
    {
        var outline = CounterClockwise(Outline.Points);
        var half = Depth / 2;
        // At most nine tenths of half the depth, so that some straight wall is left: a depth of
        // 0.1 allows 0.045.
        var bevel = MathF.Min(Bevel, half * 0.9f);
        var face = new Vector2[outline.Length];
        var rim = builder.Count;
        for (var i = 0; i < outline.Length; i++)
        {
            var (before, corner, after) = (outline[(i + outline.Length - 1) % outline.Length], outline[i], outline[(i + 1) % outline.Length]);
            var (normalBefore, normalAfter) = (Outwards(before, corner), Outwards(corner, after));
            var middle = Vector2.Normalize(normalBefore + normalAfter);
            // The division by the cosine sets the face in by a full bevel from both edges: at a
            // right angle 0.02 / 0.707 moves the corner by 0.028. The floor of 0.4 stops sharp
            // corners at 2.5 bevels.
            face[i] = corner - middle * bevel / MathF.Max(0.4f, Vector2.Dot(middle, normalBefore));

            AddEdge(builder, Towards(corner, before, bevel), half - bevel, normalBefore);
            AddEdge(builder, Towards(corner, after, bevel), half - bevel, normalAfter);
        }

        var (front, back) = (AddFace(builder, face, -half), AddFace(builder, face, half));
        for (var i = 0; i < outline.Length; i++)
        {
            var next = (i + 1) % outline.Length;
            // Own and own + 1 lie towards the corner before, own + 2 and own + 3 towards the one
            // after; the even offsets have the lower z.
            var (own, other) = (rim + i * 4, rim + next * 4);
            builder.Quad(own, own + 1, own + 3, own + 2);
            builder.Quad(own + 2, own + 3, other + 1, other);
            if (bevel <= 0)
                continue;
            builder.Triangle(front + i, own, own + 2);
            builder.Triangle(back + i, own + 1, own + 3);
            builder.Quad(front + i, front + next, other, own + 2);
            builder.Quad(back + i, back + next, other + 1, own + 3);
        }
    }

    static Vector2[] CounterClockwise(ReadOnlySpan<Vector2> points)
    {
        // The sum is twice the signed area, below zero if the points run clockwise.
        var area = 0f;
        for (var i = 0; i < points.Length; i++)
            area += Cross(points[i], points[(i + 1) % points.Length]);
        var ordered = points.ToArray();
        if (area < 0)
            Array.Reverse(ordered);
        return ordered;
    }

    /// <summary>
    /// The right-hand side of an edge, which is outside only in counter-clockwise order. The two
    /// points must differ, or there is no direction to normalize.
    /// </summary>
    static Vector2 Outwards(Vector2 from, Vector2 to) => Vector2.Normalize(new Vector2(to.Y - from.Y, from.X - to.X));

    /// <summary>
    /// Goes at most 0.4 of the way, so that the cuts from both ends of a short edge never meet.
    /// </summary>
    static Vector2 Towards(Vector2 from, Vector2 to, float distance) =>
        Vector2.Lerp(from, to, MathF.Min(0.4f, distance / Vector2.Distance(from, to)));

    static void AddEdge(MeshBuilder builder, Vector2 point, float z, Vector2 normal)
    {
        builder.Add(new Vector3(point, -z), new Vector3(normal, 0));
        builder.Add(new Vector3(point, z), new Vector3(normal, 0));
    }

    static int AddFace(MeshBuilder builder, Vector2[] face, float z)
    {
        var first = builder.Count;
        foreach (var point in face)
            builder.Add(new Vector3(point, z), new Vector3(0, 0, z));

        // Cut off one ear after the other until a triangle is left.
        var left = Enumerable.Range(0, face.Length).ToList();
        while (left.Count > 2)
        {
            // If no ear is found, -1 becomes 0 and the first corner goes anyway, so the loop
            // always ends.
            var ear = Math.Max(0, left.FindIndex(corner => IsEar(face, left, left.IndexOf(corner))));
            builder.Triangle(first + Around(left, ear - 1), first + left[ear], first + Around(left, ear + 1));
            left.RemoveAt(ear);
        }
        return first;
    }

    /// <summary>
    /// An ear turns left and has no other corner inside it or on its border. Corners at the same
    /// place as one of its own don't count.
    /// </summary>
    static bool IsEar(Vector2[] face, List<int> left, int index)
    {
        var (a, b, c) = (face[Around(left, index - 1)], face[left[index]], face[Around(left, index + 1)]);
        if (Cross(b - a, c - b) <= 0)
            return false;
        foreach (var other in left)
            if (face[other] is var point && point != a && point != b && point != c
                && Cross(b - a, point - a) >= 0 && Cross(c - b, point - b) >= 0 && Cross(a - c, point - c) >= 0)
                return false;
        return true;
    }

    /// <summary>
    /// Takes indices from -1 to Count: in a ring of five, -1 is the last and 5 the first.
    /// </summary>
    static int Around(List<int> ring, int index) => ring[(index + ring.Count) % ring.Count];

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
