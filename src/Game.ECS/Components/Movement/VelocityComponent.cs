namespace Game.ECS.Components.Movement;

/// <summary>Metres a second. Only who moves has one.</summary>
public struct VelocityComponent
{
    public Vector3 velocity;
}
