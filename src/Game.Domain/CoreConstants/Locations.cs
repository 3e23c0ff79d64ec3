/*
 * Holds two keys of LocationDef: the starting mission's and the endless tower's.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(LocationDef))]
    public static class Locations
    {
        public const string START_LOCATION = "Mission_1_1";
        public const string ENDLESS_TOWER = "EndlessTowerUnitTypes1";
    }
}
