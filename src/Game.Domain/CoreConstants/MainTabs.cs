namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(MainTabDef))]
    public static class MainTabs
    {
        public const string LOCKED = "Locked";
        public const string RADIO = "Radio";
        public const string HEROES = "Heroes";
        public const string MAP = "Map";
        public const string BOSSES = "Bosses";
        public const string MISSIONS = "Missions";
        public const string SPECIAL_ORDERS = "SpecialOrders";
        public const string ENDLESS_TOWER = "EndlessTower";
    }

    /// Pages of the hub that belong to no tab.
    public static class MainPages
    {
        /// Shown for a moment between two tabs.
        public const string EMPTY = "Empty";
    }
}
