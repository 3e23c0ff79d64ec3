/*
 * Holds the strings that name the eject and rechamber animation keys.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class AnimationKeys
    {
        public const string ON_EJECT = "OnEject";
        public const string ON_RECHAMBER = "OnRechamber";
    }
}
