using Game.Domain.Definitions;

namespace Game.ECS.Systems.Projectiles;

/// <summary>All that one step of a projectile's flight needs, and where it leads.</summary>
public struct ProjectileMoveData
{
    const float TurnSpeed = 15;

    public Entity entityId;
    public Vector3 position;
    public Vector3 target;
    public Vector3 start;
    public Quaternion rotation;
    public ProjectileTrajectory trajectory;
    public float speed;

    /// <summary>The square of the distance at which it has arrived.</summary>
    public float reachDistance;

    public float travel;
    public float throwHeight;

    public readonly bool Reached => Vector3.DistanceSquared(position, target) <= reachDistance;

    public void Step(float deltaTime)
    {
        var from = position;
        position = trajectory == ProjectileTrajectory.Throw ? AlongArc(speed * deltaTime) : Straight(speed * deltaTime);
        if (position != from)
            rotation = Quaternion.Lerp(rotation, (position - from).ToRotation(), Smoothing.ShareAtRate(TurnSpeed, deltaTime));
    }

    Vector3 Straight(float way)
    {
        var length = Vector3.Distance(start, target);
        travel = length > 0 ? Vector3.Distance(start, position) / length : 1;
        return position.MoveTowards(target, way);
    }

    Vector3 AlongArc(float way)
    {
        // Seen from the side, the arc bends at a right angle to the throw, and always upwards.
        var chord = target - start;
        var up = (new Vector3(0, chord.Z, -chord.Y) * (chord.Z < 0 ? -1 : 1)).NormalizedOrZero();
        var control = (start + target) / 2 + up * throwHeight;

        var corners = 2 * Vector3.Distance(start, control);
        var length = corners + (corners - chord.Length()) / 3;
        travel = length > 0 ? Math.Clamp(travel + way / length, 0, 1) : 1;
        return travel < 1 ? Vector3.Lerp(Vector3.Lerp(start, control, travel), Vector3.Lerp(control, target, travel), travel) : target;
    }
}
