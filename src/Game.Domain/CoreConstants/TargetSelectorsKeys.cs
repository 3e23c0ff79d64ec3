/*
 * Holds the keys of the target selectors: who is eligible, and by what order they are picked.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class TargetSelectorsKeys
    {
        public const string ALL = "All";
        public const string ALL_EXCEPT_CASTER = "AllExceptCaster";
        public const string CASTER_ONLY = "CasterOnly";
        public const string BY_HEALTH = "ByHealth";
        public const string BY_DAMAGE = "ByDamage";
        /// <summary>
        /// The descending order has a key of its own, so BY_HEALTH and BY_DAMAGE must not be taken
        /// for highest first.
        /// </summary>
        public const string BY_HEALTH_DESCENDING = "ByHealthDescending";
        public const string BY_DAMAGE_DESCENDING = "ByDamageDescending";
        public const string BY_HEALTH_EXCLUDE_CASTER = "ByHealthExcludeCaster";
        public const string BY_HEALTH_INCLUDE_CASTER = "ByHealthIncludeCaster";
        public const string RANDOM = "Random";
    }
}
