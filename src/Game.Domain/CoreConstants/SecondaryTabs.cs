/*
 * Holds the keys of the tabs for missions, tower and special orders, which are entries of
 * MainTabDef despite the class name.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(MainTabDef))]
    public static class SecondaryTabs
    {
        public const string MISSION = "Mission";
        public const string ENDLESS_TOWER = "EndlessTower";
        public const string SPECIAL_ORDERS = "SpecialOrders";
    }
}
