namespace Engine.Scenes;

/// <summary>What is often asked of a direction or a way in the world.</summary>
public static class Directions
{
    /// <summary>The direction with a length of 1, or none if it is too short to have one.</summary>
    public static Vector3 NormalizedOrZero(this Vector3 direction) => direction.Length() is > 1e-5f and var length ? direction / length : Vector3.Zero;

    /// <summary>The way as seen from above.</summary>
    public static Vector3 Flat(this Vector3 way) => way with { Y = 0 };

    /// <summary>The upright turn that looks in this direction. Without a direction it looks along +Z.</summary>
    public static Quaternion ToRotation(this Vector3 direction)
    {
        var flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Atan2(direction.Y, flat), 0);
    }

    /// <summary>The point so many metres nearer to a target, or the target itself if that is nearer.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 target, float metres) =>
        Vector3.Distance(from, target) is var distance && distance > metres ? Vector3.Lerp(from, target, metres / distance) : target;
}
