/*
 * Holds the keys of single messages within tutorials. Each value begins with the key of its
 * tutorial in Tutorials: Tutorial_16_Tier_Menu, for example, belongs to Tutorial_16_Tier, there
 * named FUSE.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class TutorialMessages
    {
        public const string UPGRADES_HERO = "Tutorial_13_Upgrades_Hero";
        public const string UPGRADES_MENU = "Tutorial_13_Upgrades_Menu";
        public const string TIER_MENU = "Tutorial_16_Tier_Menu";
        public const string EQUIPMENT_MENU = "Tutorial_20_Equipment_Menu";
        public const string BURST_MENU = "Tutorial_25_Burst_Menu";
        public const string EQUIPMENT_INFO = "Tutorial_20_Equipment_Menu_Info";
    }
}
