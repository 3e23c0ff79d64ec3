using Engine.Cameras;

namespace Game.ECS.Scripts;

/// <summary>Where a hero of the squad begins a mission.</summary>
public sealed class HeroSpawnPointConfig : Component
{
    /// <summary>How far the hero can turn to aim, in degrees: from the left to the right, and from below to above.</summary>
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;

    /// <summary>The barricade's place, seen from here.</summary>
    public Vector3 barricadeOffsetPosition;

    public InitialStateBehaviour initialStateBehaviour;
    public bool withoutBarricade;

    /// <summary>What the player sees while the hero is down, if it is not the street behind a squad.</summary>
    public VirtualCamera? coverCamera;
}

public enum InitialStateBehaviour
{
    Cover,
    Stay,
    MoveToPatrolPoint,
}
