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
    }

    /// <summary>Pages of the hub that belong to no tab.</summary>
    public static class MainPages
    {
        /// <summary>Shown for a moment between two tabs.</summary>
        public const string EMPTY = "Empty";
    }
}
