using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Walks over the live navigation surface, round obstacles, to where it is sent.</summary>
public sealed class NavigationAgent : Component, IFrameUpdate
{
    // An agent that stands farther than this from open ground is lost.
    const float Stray = 1;

    // Metres a second that it loses in each second before the end of its path.
    const float Braking = 10;

    readonly NavigationPath path = new();
    LiveComponents<NavigationSurface>? surfaces;
    NavigationMesh? plannedOn;
    int next;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>Degrees a second by which it turns to its way.</summary>
    public float AngularSpeed { get; set; } = 540;

    /// <summary>How far before the end of its path it stops.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>Whether it places and turns its object. Otherwise others read its position and velocity and do that.</summary>
    public bool MovesObject { get; set; } = true;

    /// <summary>Where it stands. It starts where its object is when the agent is switched on.</summary>
    public Vector3 Position { get; private set; }

    /// <summary>How it walked in this frame.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Where it was last sent.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>Whether it is on its way.</summary>
    public bool HasPath => next < path.Corners.Length;

    /// <summary>The point that it walks straight to now.</summary>
    public Vector3 SteeringTarget => HasPath ? path.Corners[next] : Position;

    /// <summary>Whether there is ground under it to walk on.</summary>
    public bool IsOnMesh => Mesh?.Sample(Position, Stray, out _) == true;

    /// <summary>Metres left to the end of its path.</summary>
    public float RemainingDistance
    {
        get
        {
            var (length, from) = (0f, Position);
            foreach (var corner in path.Corners[next..])
            {
                length += (corner - from).Flat().Length();
                from = corner;
            }
            return length;
        }
    }

    NavigationMesh? Mesh => surfaces is { Count: > 0 } ? surfaces[0].Mesh : null;

    /// <summary>Sends it to a point, or as near to it as it can get. False if it stands on no ground to walk on.</summary>
    public bool SetDestination(Vector3 point)
    {
        Stop();
        Destination = point;
        plannedOn = Mesh;
        if (!IsOnMesh)
            return false;
        plannedOn!.FindPath(Position, point, path);
        return HasPath;
    }

    /// <summary>The nearest point where it could stand; the point itself if there is no ground at all.</summary>
    public Vector3 FindGround(Vector3 point) => Mesh is { } mesh && mesh.Sample(point, float.MaxValue, out var ground) ? ground : point;

    /// <summary>Forgets its path and stands still.</summary>
    public void Stop()
    {
        ForgetPath();
        Velocity = Vector3.Zero;
    }

    /// <summary>Puts it somewhere else at once. It forgets its path.</summary>
    public void Warp(Vector3 point)
    {
        Stop();
        Position = point;
        if (MovesObject)
            Transform.Position = point;
    }

    /// <inheritdoc/>
    public void OnUpdate(float deltaTime)
    {
        if (HasPath && plannedOn != Mesh)
            SetDestination(Destination);
        if (!HasPath)
        {
            Velocity = Vector3.Zero;
            return;
        }
        Walk(deltaTime);
        if (!MovesObject)
            return;
        Transform.Position = Position;
        Turn(deltaTime);
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        surfaces = Object.Tree!.Track<NavigationSurface>();
        Position = Transform.Position;
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => Stop();

    void Walk(float deltaTime)
    {
        var left = Math.Max(RemainingDistance - StoppingDistance, 0);
        var speed = Math.Min(Speed, MathF.Sqrt(2 * Braking * left));
        var step = Math.Min(speed * deltaTime, left);
        var arrives = step == left;
        while (HasPath)
        {
            var way = (SteeringTarget - Position).Flat();
            var length = way.Length();
            if (length > step)
            {
                Velocity = way * (speed / length);
                Position += way * (step / length);
                break;
            }
            step -= length;
            Position = SteeringTarget;
            next++;
        }
        Position = plannedOn!.OnGround(Position);
        if (arrives)
            ForgetPath();
    }

    void ForgetPath()
    {
        path.Clear();
        next = 0;
    }

    void Turn(float deltaTime)
    {
        if (Velocity == Vector3.Zero)
            return;
        var forward = Transform.Forward;
        var heading = MathF.Atan2(forward.X, forward.Z);
        var most = float.DegreesToRadians(AngularSpeed) * deltaTime;
        var turn = MathF.IEEERemainder(MathF.Atan2(Velocity.X, Velocity.Z) - heading, MathF.Tau);
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading + Math.Clamp(turn, -most, most));
    }
}
