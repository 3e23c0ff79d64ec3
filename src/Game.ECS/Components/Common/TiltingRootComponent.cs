namespace Game.ECS.Components.Common;

/// <summary>A part that leans into turns: a helicopter, a drone.</summary>
public struct TiltingRootComponent
{
    /// <summary>How far it leans now, backwards and to the side, in degrees.</summary>
    public Vector2 tilting;

    public Transform root;
}

public sealed class TiltingRootProvider : Provider<TiltingRootComponent>;
