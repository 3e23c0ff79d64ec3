using Game.ECS.Scripts;

namespace Game.ECS.Components.Projectiles;

/// What a bullet is going to strike.
public struct ProjectileSurfaceComponent
{
    public ImpactSurface? surface;
}
