/*
 * Holds the key of a quest definition that code names directly.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(QuestDef))]
    public static class Quests
    {
        public const string Daily_Campaigns_Missions = "Daily_Campaigns_Missions";
    }
}
