namespace Game.ECS.Systems.Movement;

/// How actors turn: upright, and as fast at every frame rate.
static class Turning
{
    /// The share of what is left that is made up in some seconds, at a rate a second.
    public static float Share(float rate, float deltaTime) => 1 - MathF.Exp(-rate * deltaTime);

    /// Turns a share of the way towards a direction. Straight up or down is no direction.
    public static void Towards(ref Quaternion rotation, Vector3 direction, float share)
    {
        if (direction.Flat().LengthSquared() > 1e-4f)
            rotation = Quaternion.Slerp(rotation, direction.Flat().ToRotation(), share);
    }

    /// The way as seen from above.
    public static Vector3 Flat(this Vector3 way) => way with { Y = 0 };
}
