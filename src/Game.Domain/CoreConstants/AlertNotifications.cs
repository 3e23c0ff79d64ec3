/*
 * Holds the keys of alerts and the names of alert types, and builds the keys of unlock alerts from
 * the key of what was unlocked.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class AlertNotifications
    {
        public const string CHARACTERS_TOOK_COVER = "ALERT_NOTIFY_CharactersTookCover";
        public const string NO_TARGET = "ALERT_NOTIFY_NoTarget";
        public const string POWER_CHANGED = "ALERT_NOTIFY_PowerChanged";
        public const string UNLOCK_AT_MISSION = "ALERT_NOTIFY_UnlockAtMission";
        public const string AUTO_SHOOT_ON = "ALERT_NOTIFY_AutoShootOn";
        public const string AUTO_SHOOT_OFF = "ALERT_NOTIFY_AutoShootOff";
        public const string TUTOR_USE_ABILITY = "ALERT_NOTIFY_UseAbility";
        public const string COMPLETE_SPECIAL_SPY_QUESTS = "ALERT_NOTIFY_Complete_Spy_Quests";
        public const string SAVE_FAILED = "ALERT_NOTIFY_SaveFailed";
        public const string MISSION_NOT_LOADED = "ALERT_NOTIFY_MissionNotLoaded";
        public const string MISSING_CURRENCY = "ALERT_NOTIFY_MissingCurrency";
        public const string PURCHASE_FAILED = "ALERT_NOTIFY_PurchaseFailed";

        /// <summary>
        /// The key is appended unchanged, so renaming a tutorial also changes the key of its alert.
        /// </summary>
        public static string AlertTutorialUnlock(string tutorialKey) => "TUTORIAL_UNLOCK_NOTIFY_" + tutorialKey;

        /// <summary>
        /// MainTabs.HEROES, for example, gives "TAB_UNLOCK_NOTIFY_Heroes".
        /// </summary>
        public static string AlertTabUnlock(string tabKey) => "TAB_UNLOCK_NOTIFY_" + tabKey;

        /// <summary>
        /// A type is a separate value from an alert's key and lacks the ALERT_NOTIFY_ prefix.
        /// Characters taking cover have both: the key CHARACTERS_TOOK_COVER and the type
        /// CharactersTookCover.
        /// </summary>
        public static class AlertTypes
        {
            public const string GENERIC = "Generic";
            public const string TUTORIAL = "Tutorial";
            public const string TROUBLE = "Trouble";
            public const string CharactersTookCover = "CharactersTookCover";
        }
    }
}
