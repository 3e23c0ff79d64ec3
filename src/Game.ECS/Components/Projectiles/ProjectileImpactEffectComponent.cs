/*
 * Pairs the effect prefab of a projectile's impact with its lifetime.
 */
namespace Game.ECS.Components.Projectiles;

public struct ProjectileImpactEffectComponent
{
    public string effectPrefab;
    public float lifetime;
}
