/*
 * Carries the buff key, optional owner and stack count for a projectile's hit.
 */
namespace Game.ECS.Components.Projectiles;

public struct ProjectileBuffOnHitComponent
{
    public string buffKey;
    public string? ownerGuid;
    public int stacksCount;
}
