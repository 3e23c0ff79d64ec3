/*
 * Holds the property names under which progress towards quest goals is counted. A goal and the
 * code that counts for it meet only through equal strings, so a changed value has to change on
 * both sides.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class QuestGoalProperties
    {
        public const string CAMPAIGN_MISSIONS_STARTED_COUNT = "campaign_missions_started";
        public const string TOWER_MISSIONS_STARTED_COUNT = "tower_missions_started";
        public const string SPECIAL_ORDER_MISSIONS_STARTED_COUNT = "special_order_missions_started";
        /// <summary>
        /// Campaign missions alone have a completed key here; tower and special order missions have
        /// just a started one.
        /// </summary>
        public const string CAMPAIGN_MISSIONS_COMPLETED_COUNT = "campaign_missions_completed";
        public const string AD_WATCHED = "ad_watched";
        public const string TIME_REWARDS_COLLECTED = "time_rewards_collected";
        public const string EQUIPMENT_UPGRADED = "equipment_upgraded";
        public const string HERO_LEVEL_UP = "hero_level_ups";
        public const string BURST_UPGRADE_COUNT = "burst_upgrades";
        public const string DAILY_QUESTS_COMPLETED = "daily_quests_completed";
        public const string MAX_HEROES_TIER_REACHED = "max_heroes_tier_reached";
    }
}
