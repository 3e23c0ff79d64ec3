namespace Game.ECS.Components.Movement;

/// Where an actor is. Its scene object only follows.
public struct PositionComponent
{
    public Vector3 position;
}
