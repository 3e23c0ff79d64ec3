/*
 * Holds the key of a projectile definition that code names directly.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(ProjectileDef))]
    public static class Projectiles
    {
        public const string BulletKillCamera = "Bullet_Kill_Camera";
    }
}
