using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Figures;

/// <summary>Where the cameras are that look at a street: over its middle, looking along +Z. What none of them can see need not be drawn.</summary>
// lane 5 -16,45           up to 5 metres to both sides, from z = -16 to z = 45
// lane 7 -20,60 around    the cameras there look into all directions
// lane 7 -20,60 high=12   and are up to 12 metres above the ground instead of 7
sealed class Lane
{
    const float LowestEye = 0.8f;
    const float UsualHeight = 7;

    // What lies farther behind the end is seen from the whole street.
    const float Farthest = 35;

    // From these distances along the street, in metres, the cameras look at a place.
    static readonly float[] Ahead = [14, 5, 1.5f, Farthest];
    static readonly float[] Around = [14, 5, 1.5f, Farthest, -1.5f, -5, -14, -Farthest];

    readonly float width;
    readonly float start;
    readonly float end;
    readonly bool around;
    readonly float highestEye;
    readonly Vector2[] eyes;

    Lane(float width, Vector3 ends, bool around, float highestEye)
    {
        (this.width, start, end, this.around, this.highestEye) = (width, ends.X, ends.Y, around, highestEye);
        eyes = [.. from x in (float[])[0, -1, 1] from y in (float[])[3.5f, LowestEye, highestEye] select new Vector2(x * width, y)];
    }

    public static Lane Read(TextLine line)
    {
        var lane = new Lane(line.Numbers("half its width")[0], line.Vector("start and end"), line.TryTake("around"), line.Number("high", UsualHeight));
        line.End("high");
        return lane;
    }

    /// <summary>The triangles that can be seen, whatever else of the mesh stands before them. The first indices are those of the ground:
    /// it shines through many narrow gaps, so all of it stays.</summary>
    public int[] Seen(SkinnedMesh mesh, int groundIndices, TriangleTree walls)
    {
        var isSeen = new bool[mesh.Indices.Length / 3];
        // Neighbours are hidden from the same eye by the same thing.
        Parallel.For(0, isSeen.Length, () => new int[Around.Length * eyes.Length], (i, _, obstacles) =>
        {
            isSeen[i] = i * 3 < groundIndices
                || IsSeen(mesh.Vertices[mesh.Indices[i * 3]].Position, mesh.Vertices[mesh.Indices[i * 3 + 1]].Position, mesh.Vertices[mesh.Indices[i * 3 + 2]].Position, walls, obstacles);
            return obstacles;
        }, static _ => { });
        return [.. mesh.Indices.Where((_, i) => isSeen[i / 3])];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool IsSeen(Vector3 a, Vector3 b, Vector3 c, TriangleTree walls, int[] obstacles)
    {
        const float NearCorner = 0.9f;
        var outwards = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        if (!IsTurnedTo(a, outwards, around ? end : Math.Clamp(MathF.Max(a.Z, MathF.Max(b.Z, c.Z)), start, end)))
            return false;
        var middle = (a + b + c) / 3;
        foreach (var point in (ReadOnlySpan<Vector3>)
            [
                middle, Vector3.Lerp(middle, a, NearCorner), Vector3.Lerp(middle, b, NearCorner), Vector3.Lerp(middle, c, NearCorner),
                Vector3.Lerp(middle, (a + b) / 2, NearCorner), Vector3.Lerp(middle, (b + c) / 2, NearCorner), Vector3.Lerp(middle, (c + a) / 2, NearCorner),
            ])
            if (IsSeen(point + outwards * 0.004f, outwards, walls, obstacles))
                return true;
        return false;
    }

    // Cameras that look ahead see only what is in front of them.
    bool IsTurnedTo(Vector3 corner, Vector3 outwards, float last)
    {
        var low = (new Vector3(-width, LowestEye, start) - corner) * outwards;
        var high = (new Vector3(width, highestEye, last) - corner) * outwards;
        var best = Vector3.Max(low, high);
        return best.X + best.Y + best.Z > 0;
    }

    bool IsSeen(Vector3 point, Vector3 outwards, TriangleTree walls, int[] obstacles)
    {
        var number = 0;
        var distances = around ? Around : Ahead;
        var isFar = point.Z - Farthest > end;
        for (var i = 0; i < distances.Length; i++)
            foreach (var eye in eyes)
            {
                ref var obstacle = ref obstacles[number++];
                var from = isFar ? float.Lerp(end, start, (float)i / (distances.Length - 1)) : Math.Clamp(point.Z - distances[i], start, end);
                var way = new Vector3(eye, from) - point;
                var distance = way.Length();
                if (Vector3.Dot(way, outwards) > 0 && !walls.IsBlocked(point, way / distance, distance, ref obstacle))
                    return true;
            }
        return false;
    }
}
