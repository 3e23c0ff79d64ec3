/*
 * Holds the string keys of the music for the hub, battle, sneaking and boss.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Music
    {
        public const string HUB = "hub";
        public const string BATTLE = "battle";
        public const string SNEAKING = "sneaking";
        public const string BOSS = "boss";
    }
}
