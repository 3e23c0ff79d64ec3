namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Scenes
    {
        public const string EMPTY = "scenes/Empty";
        public const string PREVIEW = "scenes/Preview";
    }
}
