/*
 * Holds the keys of unit spawn definitions that code has to name directly.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(UnitSpawnDef))]
    public static class UnitSpawns
    {
        public const string GUNNER_INFANTRY = "Gunner_Infantry";
        public const string CIVILIAN = "Civilian";
    }
}
