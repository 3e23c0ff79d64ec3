/*
 * Names the text keys of common buttons, so that widgets share one spelling of each. They are keys
 * and not the words a player reads. Being constants, they are copied into the code that uses them,
 * so other assemblies must be rebuilt after a change.
 */
namespace Game.UI;

public static partial class UiConstants
{
    /// <summary>The texts of the usual buttons.</summary>
    public static class ButtonKeys
    {
        public const string INFO = "POPUP_BTN_INFO";
        public const string SELECT = "POPUP_BTN_SELECT";
        public const string STATS = "POPUP_BTN_STATS";
        public const string BUFFS = "POPUP_BTN_BUFFS";
        public const string EXIT = "POPUP_BTN_EXIT";
        public const string BACK = "POPUP_BTN_BACK";
        public const string CONTINUE = "POPUP_BTN_CONTINUE";
        public const string ENCHANCE = "POPUP_BTN_ENCHANCE";
        public const string OPEN_ALL = "POPUP_BTN_OPEN_ALL";
        public const string OPEN_X = "POPUP_BTN_OPEN_X";
        public const string COLLECT = "POPUP_BTN_COLLECT";
        public const string REROLL = "POPUP_BTN_REROLL";
        public const string UPGRADE = "POPUP_BTN_UPGRADE";
        public const string LEVEL_UP = "POPUP_BTN_LEVEL_UP";
        /// <summary>
        /// This key starts with HEROES and not with POPUP_BTN like the others, so keys cannot be
        /// put together from a common prefix.
        /// </summary>
        public const string TIER_UP = "HEROES_TIER_UP";
    }
}
