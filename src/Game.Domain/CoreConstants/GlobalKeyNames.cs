namespace Game.Domain;

public static partial class CoreConstants
{
    public static class GlobalKeyNames
    {
        public const string START_ELEMENT = "start_element";
    }
}
