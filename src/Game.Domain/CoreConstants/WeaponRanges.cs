/*
 * Holds two weapon distances, 14 for near and 38 for mid.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class WeaponRanges
    {
        public const float NEAR = 14;
        public const float MID = 38;
    }
}
