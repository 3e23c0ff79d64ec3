using Engine.Scenes;

namespace Engine.Effects;

/// <summary>A piece of something broken: it flies when it is pushed, tumbles, and comes to rest on the floor.</summary>
/// <remarks>The floor is at the world's height 0. Pieces meet nothing else.</remarks>
public sealed class Debris : Component, IFrameUpdate
{
    const float Gravity = 9.8f;

    // Parts of its speed that a piece keeps when it hits the floor.
    const float Bounce = 0.35f;
    const float Slide = 0.6f;

    // A piece that is slower than this after a bounce stays where it is.
    const float SlowestBounce = 0.6f;

    Vector3 speed;
    Vector3 spin;

    /// <summary>How far the piece's middle stays above the floor, in metres.</summary>
    public float Radius { get; set; } = 0.08f;

    /// <summary>Weight in kilograms: a heavy piece flies less far.</summary>
    public float Mass { get; set; } = 1;

    /// <summary>Whether the piece is on its way.</summary>
    public bool IsFalling { get; private set; }

    /// <summary>Lets the piece fall, with an impulse on top of the speed that it has.</summary>
    public void Push(Vector3 impulse)
    {
        speed += impulse / Mass;
        // It rolls over in the direction in which it flies, a little to the side.
        spin = new Vector3(speed.Z, speed.X * 0.5f, -speed.X) * 1.5f;
        IsFalling = true;
    }

    /// <summary>Stops the piece where it is now, so that it can be put back.</summary>
    public void Hold() => (IsFalling, speed) = (false, Vector3.Zero);

    /// <inheritdoc/>
    public void OnUpdate(float deltaTime)
    {
        if (!IsFalling)
            return;
        speed.Y -= Gravity * deltaTime;
        var place = Transform.Position + speed * deltaTime;
        if (place.Y < Radius && speed.Y < 0)
        {
            place.Y = Radius;
            speed = new Vector3(speed.X * Slide, speed.Y * -Bounce, speed.Z * Slide);
            spin *= Slide;
            if (speed.Y < SlowestBounce)
                Hold();
        }
        var turn = spin * deltaTime;
        Transform.Place(place, Quaternion.Normalize(Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z) * Transform.Rotation));
    }
}
