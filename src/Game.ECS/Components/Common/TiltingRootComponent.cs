namespace Game.ECS.Components.Common;

/// A part that leans into turns: a helicopter, a drone.
public struct TiltingRootComponent
{
    /// How far it leans now, backwards and to the side, in degrees.
    public Vector2 tilting;

    public Transform root;
}

public sealed class TiltingRootProvider : Provider<TiltingRootComponent>;
