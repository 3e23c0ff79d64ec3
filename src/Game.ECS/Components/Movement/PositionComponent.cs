namespace Game.ECS.Components.Movement;

/// <summary>Where an actor is. Its scene object only follows.</summary>
public struct PositionComponent
{
    /// <summary>From an actor's place to where shots and rays meet it, if nothing better is known.</summary>
    public static Vector3 AboveFeet => new(0, 0.5f, 0);

    public Vector3 position;
}
