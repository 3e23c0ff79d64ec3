namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Nothing in this game uses it. The keys of milestones.</summary>
    [KeyOf(typeof(AchievementDef))]
    public static class Achievements
    {
        public const string ENDLESS_TOWER = "reach_campaign_90";
        public const string SPECIAL_ORDERS = "reach_campaign_50";
        public const string SPECIAL_QUESTS = "reach_campaign_15";
    }
}
