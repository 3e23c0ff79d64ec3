using Engine.Physics;

namespace Engine.Navigation;

/// <summary>The ground that the middle of a walker can't enter because of one obstacle: an octagon around its body, turned with it.</summary>
readonly struct Footprint
{
    // Corners of paths lie this far outside, so that a walk along a side never counts as a collision.
    public const float Margin = 1e-3f;

    // Of an eighth of a turn. Its square is a half.
    const float Cosine = 0.70710678f;

    // Four directions, an eighth of a turn apart, and how far the octagon reaches both ways along each.
    readonly Vector4 normalsX;
    readonly Vector4 normalsZ;
    readonly Vector4 reach;

    public Footprint(in RoundedBox body, float clearance)
    {
        Centre = new Vector2(body.Centre.X, body.Centre.Z);
        var (x, z) = (body.Heading.X, body.Heading.Z);
        normalsX = new Vector4(x, (x - z) * Cosine, -z, (-x - z) * Cosine);
        normalsZ = new Vector4(z, (x + z) * Cosine, x, (x - z) * Cosine);
        var reaches = new Vector4(clearance);
        for (var side = 0; side < 4; side++)
            reaches[side] += body.Reach(new Vector3(normalsX[side], 0, normalsZ[side]));
        reach = reaches;
    }

    public Vector2 Centre { get; }

    /// <summary>Half the edges of the straight rectangle around it.</summary>
    public Vector2 Extents
    {
        get
        {
            var extents = Vector2.Zero;
            for (var corner = 0; corner < 4; corner++)
                extents = Vector2.Max(extents, Vector2.Abs(Corner(corner).Position - Centre));
            return extents;
        }
    }

    /// <summary>Whether a straight walk enters it.</summary>
    public bool Blocks(Vector2 from, Vector2 to)
    {
        var start = normalsX * (from.X - Centre.X) + normalsZ * (from.Y - Centre.Y);
        var way = normalsX * (to.X - from.X) + normalsZ * (to.Y - from.Y);
        way += Vector4.CopySign(new Vector4(1e-12f), way); // walks along a side would divide by zero
        var first = (-reach - start) / way;
        var second = (reach - start) / way;
        var entries = Vector4.Min(first, second);
        var exits = Vector4.Max(first, second);
        var entry = Math.Max(Math.Max(entries.X, entries.Y), Math.Max(entries.Z, entries.W));
        var exit = Math.Min(Math.Min(exits.X, exits.Y), Math.Min(exits.Z, exits.W));
        return entry < exit && entry < 1 && exit > 0;
    }

    /// <summary>One of the eight corners, with the outward directions of the sides that meet there.</summary>
    public Corner Corner(int number)
    {
        var (side, nextSide) = (Side(number), Side(number + 1));
        var position = Centre
            + 2 * (side.Reach - nextSide.Reach * Cosine) * side.Normal
            + 2 * (nextSide.Reach - side.Reach * Cosine) * nextSide.Normal;
        return new Corner(position, side.Normal, nextSide.Normal);
    }

    (Vector2 Normal, float Reach) Side(int number)
    {
        var side = number % 4;
        var normal = new Vector2(normalsX[side], normalsZ[side]);
        return (number % 8 < 4 ? normal : -normal, reach[side] + Margin);
    }
}

/// <summary>A point where paths may bend.</summary>
readonly record struct Corner(Vector2 Position, Vector2 Normal, Vector2 NextNormal)
{
    /// <summary>Whether a taut path can come from or go to a point: its line touches the obstacle here without entering it.</summary>
    public bool Touches(Vector2 point)
    {
        var (side, nextSide) = (Vector2.Dot(point - Position, Normal), Vector2.Dot(point - Position, NextNormal));
        return side * nextSide <= 0 || Math.Min(Math.Abs(side), Math.Abs(nextSide)) <= 2 * Footprint.Margin;
    }
}
