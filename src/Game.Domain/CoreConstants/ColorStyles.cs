/*
 * Names colour styles by string; no colour values are kept here.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class ColorStyles
    {
        public const string BLUE = "Blue";
        public const string GRAY = "Gray";
    }
}
