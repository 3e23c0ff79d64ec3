/*
 * Holds the key under which the language setting is stored.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class SettingKeys
    {
        public const string LANGUAGE = "Language";
    }
}
