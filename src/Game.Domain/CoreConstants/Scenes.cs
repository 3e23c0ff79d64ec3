/*
 * Names scenes; the empty one follows BootLoader, so the two cannot differ.
 */
using Velmora.Boot;

namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Scenes
    {
        public const string EMPTY = BootLoader.EmptyScene;
        public const string PREVIEW = "scenes/Preview";
    }
}
