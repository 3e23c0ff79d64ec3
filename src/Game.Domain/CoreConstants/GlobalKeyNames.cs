namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Nothing in this game uses it. The name of a key by which a widget could be found.</summary>
    public static class GlobalKeyNames
    {
        public const string START_ELEMENT = "start_element";
    }
}
