namespace Engine.Animation;

/// <summary>Two bones that reach for a place, such as an arm: where their middle joint and their end come to be, and how both turn.</summary>
readonly struct Reach
{
    /// <summary>The middle joint goes towards the pole. Knees show their front to it, elbows their back.</summary>
    public Reach(Vector3 root, Vector3 target, float upper, float lower, Vector3 pole, bool isKnee)
    {
        var way = target - root;
        var length = Math.Clamp(way.Length(), MathF.Abs(upper - lower) + 0.02f, (upper + lower) * 0.998f);
        way = Vector3.Normalize(way);
        var along = (upper * upper - lower * lower + length * length) / (2 * length);
        var aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        var side = Vector3.Normalize(pole - way * Vector3.Dot(pole, way));

        Middle = root + way * along + side * aside;
        End = root + way * length;
        var front = isKnee ? side : -side;
        UpperTurn = Upright((root - Middle) / upper, front);
        LowerTurn = Upright((Middle - End) / lower, front);
    }

    public Vector3 Middle { get; }

    public Vector3 End { get; }

    public Quaternion UpperTurn { get; }

    public Quaternion LowerTurn { get; }

    // The turn that takes +Y to a direction and keeps +Z as near as possible to another one.
    static Quaternion Upright(Vector3 up, Vector3 front)
    {
        var right = Vector3.Normalize(Vector3.Cross(up, front));
        front = Vector3.Cross(right, up);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            front.X, front.Y, front.Z, 0,
            0, 0, 0, 1));
    }
}
