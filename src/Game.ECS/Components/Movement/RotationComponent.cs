namespace Game.ECS.Components.Movement;

public struct RotationComponent
{
    public Quaternion rotation;
}

/// <summary>Lets an actor turn to where it goes, or to its focus.</summary>
public struct RotationSpeedComponent
{
    /// <summary>A rate a second: at 10 most of any turn takes a quarter of a second.</summary>
    public float rotationSpeed;
}

/// <summary>A point that an actor faces instead of its way.</summary>
public struct RotationFocusComponent
{
    public Vector3 focus;
}
