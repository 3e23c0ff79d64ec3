/*
 * Names four kinds of missions in capitals. Without KeyOf, these strings are tied to no table,
 * unlike those in Locations.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Missions
    {
        public const string TOWER = "TOWER";
        public const string SPECIAL_ORDERS = "SPECIAL_ORDERS";
        public const string ARENA = "ARENA";
        public const string GUILD_WARS = "GUILD_WARS";
    }
}
