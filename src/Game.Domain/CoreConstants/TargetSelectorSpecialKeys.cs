/*
 * Holds special keys for target selection that name a remembered or related object, such as the
 * last repaired barricade or a parent, rather than a way of sorting.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class TargetSelectorSpecialKeys
    {
        public const string LAST_BARRICADE_DESTROYED = "destroyed_barricade";
        public const string LAST_BARRICADE_REPAIRED = "repaired_barricade";
        public const string LAST_UNIT_DAMAGE_DEALER = "last_unit_dmg_dealer";
        public const string SEGMENTS = "segments";
        public const string PARENT = "parent";
    }
}
