/*
 * Holds two keys of DestructibleDef, for a barrel and a unit's projectile.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(DestructibleDef))]
    public static class Destructible
    {
        public const string BARREL = "Barrel";
        public const string UNIT_PROJECTILE = "UnitProjectile";
    }
}
