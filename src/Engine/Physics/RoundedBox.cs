namespace Engine.Physics;

/// <summary>A box whose surface lies a radius outside its core. Boxes (no radius), spheres (no core) and capsules (a core without width) are all one.</summary>
readonly struct RoundedBox
{
    const float Precision = 1e-4f;
    const int MostSteps = 32;

    readonly Vector3 centre;
    readonly Vector3 right;
    readonly Vector3 up;
    readonly Vector3 forward;
    readonly Vector3 core;
    readonly float radius;

    public RoundedBox(Vector3 centre, Quaternion rotation, Vector3 core, float radius)
    {
        this.centre = centre;
        right = Vector3.Transform(Vector3.UnitX, rotation);
        up = Vector3.Transform(Vector3.UnitY, rotation);
        forward = Vector3.Transform(Vector3.UnitZ, rotation);
        this.core = core;
        this.radius = radius;
    }

    public Vector3 Centre => centre;

    /// <summary>Half the edges of the upright box around it.</summary>
    public Vector3 Extents =>
        Vector3.Abs(right) * core.X + Vector3.Abs(up) * core.Y + Vector3.Abs(forward) * core.Z + new Vector3(radius);

    /// <summary>Its own right or forward, whichever is more level, without its height.</summary>
    public Vector3 Heading
    {
        get
        {
            var across = right with { Y = 0 };
            var along = forward with { Y = 0 };
            return Vector3.Normalize(across.LengthSquared() > along.LengthSquared() ? across : along);
        }
    }

    /// <summary>How far it reaches from its centre in a direction.</summary>
    public float Reach(Vector3 direction) => Vector3.Dot(Vector3.Abs(ToLocal(direction)), core) + radius;

    public float DistanceTo(Vector3 point)
    {
        var local = ToLocal(point - centre);
        return Math.Max(Vector3.Distance(local, Vector3.Clamp(local, -core, core)) - radius, 0);
    }

    /// <summary>Moves a sphere, or with no size a point, along a direction of length 1. What it touches at the start is no hit.</summary>
    public bool Meets(Vector3 origin, Vector3 direction, float size, float maxDistance, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var start = ToLocal(origin - centre);
        var way = ToLocal(direction);
        var width = radius + size;

        // The upright box around the rounded one: nothing is met before it.
        var outer = core + new Vector3(width);
        var inverse = Inverse(way);
        var first = (-outer - start) * inverse;
        var second = (outer - start) * inverse;
        var entries = Vector3.Min(first, second);
        var exits = Vector3.Max(first, second);
        var entry = Math.Max(entries.X, Math.Max(entries.Y, entries.Z));
        var exit = Math.Min(exits.X, Math.Min(exits.Y, exits.Z));
        if (entry > exit || exit < 0 || entry > maxDistance)
            return false;

        if (width == 0)
        {
            distance = entry;
            normal = -(entry == entries.X ? right * MathF.Sign(way.X) : entry == entries.Y ? up * MathF.Sign(way.Y) : forward * MathF.Sign(way.Z));
            return entry >= 0;
        }

        if (entry <= 0 && Vector3.Distance(start, Vector3.Clamp(start, -core, core)) <= width)
            return false;

        // The gap to the core is a convex function of the way, so these steps never pass the surface.
        distance = Math.Max(entry, 0);
        start += way * distance;
        var moved = 0f;
        var outward = Vector3.Zero;
        for (var step = 0; step < MostSteps; step++)
        {
            var point = start + way * moved;
            outward = point - Vector3.Clamp(point, -core, core);
            var length = outward.Length();
            outward /= length;
            var gap = length - width;
            if (gap < Precision)
                break;
            var approach = -Vector3.Dot(outward, way);
            if (approach <= 0)
                return false;
            moved += gap / approach;
            if (distance + moved > maxDistance)
                return false;
        }
        distance += moved;
        normal = right * outward.X + up * outward.Y + forward * outward.Z;
        return true;
    }

    /// <summary>One over each part, with a huge number for directions that do not move along an axis.</summary>
    public static Vector3 Inverse(Vector3 direction) => new(Inverse(direction.X), Inverse(direction.Y), Inverse(direction.Z));

    static float Inverse(float part) => MathF.Abs(part) > 1e-20f ? 1 / part : 1e20f;

    Vector3 ToLocal(Vector3 vector) => new(Vector3.Dot(vector, right), Vector3.Dot(vector, up), Vector3.Dot(vector, forward));
}
