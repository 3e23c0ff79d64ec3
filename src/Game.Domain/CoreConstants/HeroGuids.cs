/*
 * Holds the prefix that marks hero guids as the player's.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class HeroGuids
    {
        public const string PLAYER_PREFIX = "player";
    }
}
