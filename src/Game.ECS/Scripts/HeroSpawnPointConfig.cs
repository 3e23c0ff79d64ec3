using Engine.Cameras;

namespace Game.ECS.Scripts;

/// Where a hero of the squad begins a mission.
public sealed class HeroSpawnPointConfig : Component
{
    /// How far the hero can turn to aim, in degrees: from the left to the right, and from below to above.
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;

    /// The barricade's place, seen from here.
    public Vector3 barricadeOffsetPosition;

    public InitialStateBehaviour initialStateBehaviour;
    public bool withoutBarricade;

    /// What the player sees while the hero is down, if it is not the street behind a squad.
    public VirtualCamera? coverCamera;
}

public enum InitialStateBehaviour
{
    Cover,
    Stay,
    MoveToPatrolPoint,
}
