namespace Game.ECS.Components.Movement;

public struct RotationComponent
{
    public Quaternion rotation;
}

/// Lets an actor turn to where it goes, or to its focus.
public struct RotationSpeedComponent
{
    /// A rate a second: at 10 most of any turn takes a quarter of a second.
    public float rotationSpeed;
}

/// A point that an actor faces instead of its way.
public struct RotationFocusComponent
{
    public Vector3 focus;
}
