namespace Game.ECS.Components.Movement;

/// Metres a second. Only who moves has one.
public struct VelocityComponent
{
    public Vector3 velocity;
}
