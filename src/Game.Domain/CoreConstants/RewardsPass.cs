/*
 * Holds the keys of three rewards passes, for daily, weekly and special quests, marked as keys of
 * RewardsPassDef.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(RewardsPassDef))]
    public static class RewardsPass
    {
        public const string DAILY_QUESTS_REWARDS = "Daily_Quests_Rewards";
        public const string WEEKLY_QUESTS_REWARDS = "Weekly_Quests_Rewards";
        public const string SPECIAL_QUESTS_REWARDS = "Special_Quests_Rewards";
    }
}
