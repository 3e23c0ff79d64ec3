namespace Game.ECS.Components.Heroes;

/// Where on the screen a hero aims, from its lower left corner.
public struct HeroAimFromInputComponent
{
    public Vector3 screenPosition;
}
