using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>A view that a <see cref="CameraBrain"/> can show. The live one with the highest priority is shown; among equals the one that became live last.</summary>
/// <remarks>Without targets, it sees what its own object's place and turn say.</remarks>
public sealed class VirtualCamera : Component
{
    CameraView view;
    bool isSettled;
    float time;
    float glideLeft;

    /// <summary>The highest one wins.</summary>
    public int Priority { get; set; }

    /// <summary>Only brains with the same channel look through this camera: a preview stage has cameras of its own.</summary>
    public string Channel { get; set; } = "";

    /// <summary>Degrees from the lower to the upper edge of the portrait column.</summary>
    public float FieldOfView { get; set; } = 50;

    /// <summary>Nothing nearer than this is drawn.</summary>
    public float Near { get; set; } = 0.25f;

    /// <summary>What the camera goes with, or nothing.</summary>
    public Transform? Follow { get; set; }

    /// <summary>The camera's place as seen from its target.</summary>
    public Vector3 FollowOffset { get; set; }

    /// <summary>Whether the camera goes round its target when that turns. Otherwise it stays on the same side.</summary>
    public bool TurnsWithTarget { get; set; }

    /// <summary>Seconds that the camera lags behind when its target moves.</summary>
    public float FollowDamping { get; set; }

    /// <summary>What the camera turns to, or nothing.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>How far beside that target the camera looks, in the world's directions.</summary>
    public Vector3 LookOffset { get; set; }

    /// <summary>Seconds that the camera's turn lags behind.</summary>
    public float LookDamping { get; set; }

    /// <summary>Keeps targets in the picture, seen from the direction in which the object looks.</summary>
    public CameraFraming? Framing { get; set; }

    /// <summary>Lets the camera ride on a path.</summary>
    public CameraDolly? Dolly { get; set; }

    /// <summary>Lets the camera tremble.</summary>
    public CameraNoise? Noise { get; set; }

    /// <summary>How the view comes to this camera, whatever the brain has planned.</summary>
    public CameraBlend? Arrival { get; set; }

    /// <summary>How the view leaves this camera for one without an arrival of its own.</summary>
    public CameraBlend? Departure { get; set; }

    /// <summary>Jumps to where the targets are now instead of gliding there.</summary>
    public void Settle() => isSettled = false;

    /// <summary>Call it when the camera's goal is about to jump: the view then glides there in some seconds.</summary>
    public void Glide(float seconds) => glideLeft = seconds;

    /// <inheritdoc/>
    protected internal override void OnEnable() => Settle();

    /// <summary>Moves on by some seconds and tells what the camera sees now.</summary>
    internal CameraView Move(float deltaTime)
    {
        time += deltaTime;
        // It lags behind less and less, and not at all in the end.
        var lag = glideLeft / 3;
        glideLeft = MathF.Max(glideLeft - deltaTime, 0);
        var position = Vector3.Lerp(view.Position, WantedPosition(deltaTime), Share(MathF.Max(FollowDamping, lag), deltaTime));
        var rotation = Quaternion.Slerp(view.Rotation, WantedRotation(position), Share(MathF.Max(LookDamping, lag), deltaTime));
        view = new CameraView(position, rotation, FieldOfView, Near);
        isSettled = true;
        return Noise?.Shake(view, time) ?? view;
    }

    Vector3 WantedPosition(float deltaTime)
    {
        if (Dolly is { Path: not null } dolly)
            return dolly.Ride(Follow, isSettled ? deltaTime : float.PositiveInfinity);
        if (Framing is { } framing && (Follow != null || framing.Others.Count > 0))
            return framing.Place(Follow, Transform.Rotation, FieldOfView);
        if (Follow == null)
            return Transform.Position;
        return Follow.Position + (TurnsWithTarget ? Vector3.Transform(FollowOffset, Follow.Rotation) : FollowOffset);
    }

    Quaternion WantedRotation(Vector3 position)
    {
        var way = LookAt == null ? Vector3.Zero : LookAt.Position + LookOffset - position;
        if (way.LengthSquared() > 1e-6f)
            return way.ToRotation();
        return TurnsWithTarget && Follow != null ? Follow.Rotation * Transform.LocalRotation : Transform.Rotation;
    }

    // How much of the way to the goal is made in a time.
    float Share(float damping, float deltaTime) => damping <= 0 || !isSettled ? 1 : 1 - MathF.Exp(-deltaTime / damping);
}
