/*
 * Holds the keys of the tutorials that code starts or checks by name, marked as keys of
 * TutorialDef. Constant names and values differ in places, so search for both when tracing one.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(TutorialDef))]
    public static class Tutorials
    {
        public const string STEALTH_SHOOTING_TIP = "Tutorial_1_Shooting_Tip";
        public const string PUZZLE_TIP = "Tutorial_3_Puzzle_Tip";
        public const string SHOOTING_TIP = "Tutorial_9_Shooting_Tip_Mission";
        /// <summary>
        /// The number in a value does not identify a tutorial: this one and USE_ABILITY both carry
        /// 10, and FIRST_DEFEAT and UPGRADES both carry 13. Compare whole keys.
        /// </summary>
        public const string TAKE_COVER = "Tutorial_10_Take_Cover";
        public const string USE_ABILITY = "Tutorial_10_Use_Ability";
        /// <summary>
        /// Declaration order is not number order, as 4 follows 10 here.
        /// </summary>
        public const string GATHER_TEAM = "Tutorial_4_Gather_Team";
        public const string THROW_GRENADE = "Tutorial_8_Throw_Grenade";
        public const string OPEN_SUMMON = "Tutorial_11_Open_Summon";
        public const string OPEN_QUESTS = "Tutorial_12_Open_Quests";
        public const string FIRST_DEFEAT = "Tutorial_13_First_Defeat";
        public const string UPGRADES = "Tutorial_13_Upgrades";
        public const string SPECIAL_QUESTS = "Tutorial_14_Special_Quests";
        public const string PURCHASE_SUMMON = "Tutorial_15_Purchase_Summon";
        public const string FUSE = "Tutorial_16_Tier";
        public const string EQUIPMENT = "Tutorial_20_Equipment";
        public const string SPECIAL_MISSION = "Tutorial_21_Special_Missions";
        public const string AUTO_CAST_UNLOCK = "Tutorial_22_Autocast_Unlock";
        public const string AUTO_SHOOT_UNLOCK = "Tutorial_23_Autoshoot_Unlock";
        public const string BASE_DEFENCE = "Tutorial_24_Base_Defence";
        public const string BURST = "Tutorial_25_Burst";
    }
}
