namespace Game.ECS.Components.Movement;

/// <summary>The actor rides on a transform.</summary>
public struct PositionConstraintComponent
{
    public Transform parent;
}

/// <summary>The actor turns with a transform.</summary>
public struct RotationConstraintComponent
{
    public Transform parent;
}
