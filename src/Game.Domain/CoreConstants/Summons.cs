/*
 * Holds the keys and pack limits for summoning heroes.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Summons
    {
        public const string SECONDARY_ANIM_KEY = "summon_anim_secondary";
        /// <summary>
        /// KeyOf stands on single constants here because they belong to different definition types,
        /// and others are no definition keys.
        /// </summary>
        [KeyOf(typeof(SummonDef))] public const string SUMMON_SINGLE = "Summon_Single";
        public const string SUMMON_DROP_SOURCE = "summon";
        [KeyOf(typeof(SummonItemDef))] public const string SUMMON_DROP_ITEM = "Hero_Default";
        public const int MAX_PACK_SIZE = 10;
        public const int MIN_PACK_SIZE = 1;
    }
}
