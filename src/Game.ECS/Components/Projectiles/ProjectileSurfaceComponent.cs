using Game.ECS.Scripts;

namespace Game.ECS.Components.Projectiles;

/// <summary>What a bullet is going to strike.</summary>
public struct ProjectileSurfaceComponent
{
    public ImpactSurface? surface;
}
