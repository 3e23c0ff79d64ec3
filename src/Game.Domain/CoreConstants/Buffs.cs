/*
 * Fixes the names of the variables in buff formulas, and the key of one buff. ALL joins names into
 * one text with spaces between them, while HasWeaponName and HasRole build the "is_" names that
 * TargetKinds uses as its dictionary keys.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Buffs
    {
        /// <summary>
        /// KeyOf stands on this constant and not on the class, because the class also holds names
        /// that are no keys of BuffDef.
        /// </summary>
        [KeyOf(typeof(BuffDef))] public const string ADJUSTMENT_FIRE = "buff_Adjustment_Fire";

        /// <summary>What the formulas of buffs may read.</summary>
        public static class BuffVariables
        {
            /// <summary>
            /// The letter means the level of the buff here; BurstModel registers the same letter
            /// for the level of a burst.
            /// </summary>
            public const string BUFF_LVL = "n";
            public const string HERO_LVL = "h_lvl";
            public const string HERO_HEALTH = "h_health";
            public const string HERO_HEALTH_PERCENT = "h_health_percent";
            public const string HERO_DAMAGE = "h_damage";
            public const string LEVEL_POWER = "l_power";
            public const string LEVEL_TIME = "l_time";
            public const string IS_OWNER = "is_owner";
            public const string IS_MAX_STACK = "is_max_stack";
            public const string STACKS = "s";
            public const string POWER = "power";
            public const string LOWER_HEALTH_HEROES = "lower_half_health_heroes";
            public const string BARRICADES_DESTROYED = "barricades_destroyed";

            /// <summary>
            /// A constant can't call HasWeaponName or HasRole, so the "is_" names are written out.
            /// They have to agree with what those methods return: "SMG" gives "is_SMG" and "Tank"
            /// gives "is_Tank". A new weapon type or role doesn't appear here by itself.
            /// </summary>
            public const string ALL =
                $"{BUFF_LVL} {HERO_LVL} {HERO_HEALTH} {HERO_HEALTH_PERCENT} {HERO_DAMAGE} {LEVEL_POWER} {LEVEL_TIME} {IS_OWNER} {IS_MAX_STACK} {STACKS} " +
                $"{LOWER_HEALTH_HEROES} {BARRICADES_DESTROYED} is_SMG is_MG is_AR is_SG is_SR is_RL is_HGP is_Damage is_Tank is_Support";

            /// <summary>1 while the buff is on a hero with this type of weapon.</summary>
            public static string HasWeaponName(string weaponType) => "is_" + weaponType;

            /// <summary>1 while the buff is on a hero with this role.</summary>
            public static string HasRole(string role) => "is_" + role;
        }
    }
}
