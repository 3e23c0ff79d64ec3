/*
 * Holds the keys of unit definitions that code has to name directly.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(UnitDef))]
    public static class Units
    {
        public const string HELICOPTER = "Desert_1_Helicopter_Common";
        public const string DESERT_UNIT = "Desert_1_Unit_1";
    }
}
