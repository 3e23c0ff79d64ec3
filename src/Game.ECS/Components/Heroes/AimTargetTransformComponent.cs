namespace Game.ECS.Components.Heroes;

/// The object that a hero's body and weapon point at.
public struct AimTargetTransformComponent
{
    public Transform transform;
}
