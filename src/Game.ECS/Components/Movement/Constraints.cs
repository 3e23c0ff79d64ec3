namespace Game.ECS.Components.Movement;

/// The actor rides on a transform.
public struct PositionConstraintComponent
{
    public Transform parent;
}

/// The actor turns with a transform.
public struct RotationConstraintComponent
{
    public Transform parent;
}
