using Engine.Drawing;
using Engine.Effects;

namespace Game.ECS.Components.Effects;

/// <summary>A line of light between two fighters. It fades from one colour to the other.</summary>
public struct RayEffectComponent
{
    public LineStroke lineRenderer;
    public Colour color;
    public Colour hideColor;
}

public sealed class RayEffectProvider : Provider<RayEffectComponent>;

public struct RayEffectActiveMarker
{
    /// <summary>Seconds left.</summary>
    public float lifetime;

    public float duration;
    public Entity startEntity;
    public Entity endEntity;
}
