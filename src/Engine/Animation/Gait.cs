namespace Engine.Animation;

/// <summary>The steps of a body on two legs. They follow the distance that it really moves, so that feet don't slide.</summary>
sealed class Gait
{
    // A slower body counts as standing, and its feet step on the spot.
    const float SlowestWalk = 0.3f;

    // Full steps so far: whole numbers put the right foot down in front, halves the left one.
    float steps;

    // The way the feet go, seen from the body.
    Vector2 direction = Vector2.UnitY;

    /// <summary>How far the hips swing to the side and back, and up and down, in a full step.</summary>
    public (float Sin, float Cos) Swing => MathF.SinCos(MathF.Tau * steps);

    /// <summary>Goes on by a way that is seen from the body; true when a foot comes to the ground.</summary>
    public bool Advance(Vector3 way, float stepLength, float deltaTime)
    {
        var moved = new Vector2(way.X, way.Z);
        var distance = moved.Length();
        if (distance > SlowestWalk * deltaTime && distance < 1)
            direction = Vector2.Normalize(Vector2.Lerp(direction, moved / distance, MathF.Min(1, deltaTime * 12)));
        else
            distance = UsualSpeed(stepLength) * deltaTime;

        var before = steps;
        steps += distance * PartOnGround(stepLength) / MathF.Max(0.1f, stepLength);
        return MathF.Floor(before * 2) != MathF.Floor(steps * 2);
    }

    /// <summary>Where a foot is, from where it rests, and how far its heel is up.</summary>
    // On the ground it goes back as fast as the body goes on. Then it is carried to the front.
    public (Vector3 Foot, float Heel) Foot(bool isRight, float stepLength, float lift)
    {
        var own = isRight ? steps : steps + 0.5f;
        var part = own - MathF.Floor(own);
        var onGround = PartOnGround(stepLength);
        if (part < onGround)
        {
            var stood = part / onGround;
            var raised = MathF.Max(0, stood - 0.7f) * 2;
            return (Along(stepLength * (0.5f - stood), raised * 0.1f), raised);
        }
        var carried = (part - onGround) / (1 - onGround);
        var ahead = stepLength * (carried * carried * (3 - 2 * carried) - 0.5f);
        var height = lift * MathF.Sin(MathF.PI * MathF.Sqrt(carried)) + 0.06f * (1 - carried);
        return (Along(ahead, height), 0.6f * MathF.Cos(carried * MathF.PI * 0.6f) * (1 - carried));
    }

    // Walkers always have a foot on the ground, runners fly in between.
    static float PartOnGround(float stepLength) => Math.Clamp(0.72f - stepLength * 0.36f, 0.3f, 0.65f);

    // Metres a second of a body that takes such steps.
    static float UsualSpeed(float stepLength) => stepLength * 3.6f;

    Vector3 Along(float way, float height) => new(direction.X * way, height, direction.Y * way);
}
