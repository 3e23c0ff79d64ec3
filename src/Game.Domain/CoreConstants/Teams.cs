/*
 * Holds the keys of the teams that code names directly, one for each kind of mission and one for a
 * tutorial. They are marked as keys of TeamDef.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(TeamDef))]
    public static class Teams
    {
        public const string CAMPAIGN_TEAM = "Campaign_Team";
        public const string SPECIAL_ORDER_TEAM = "Special_Order_Team";
        public const string ENDLESS_TOWER_TEAM = "Endless_Tower_Team";
        public const string SNIPER_TEAM = "Sniper_Team";
        public const string STEALTH_TEAM = "Stealth_Team";
        public const string TUTORIAL_TEAM_4 = "Tutorial_Team_4";
    }
}
