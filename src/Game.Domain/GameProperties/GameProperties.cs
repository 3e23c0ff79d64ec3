/*
 * Holds the typed names under which saved properties are read and written, grouped by value type.
 * Each name takes its text from its own field through nameof, so renaming a field also changes the
 * key, and values saved or formulas written under the old name no longer match.
 * GamePropertyVariables walks the three groups by reflection and registers each field as a formula
 * variable. A new field therefore needs no registration of its own, but it must have the name type
 * of its group, or the cast there fails.
 */
using Velmora.GameProperties;

namespace Game.Domain;

/// <summary>The saved values that the game's rules and settings know by name.</summary>
public static class GameProperties
{
    /// <summary>Settings of the player and switches for trying things out.</summary>
    public static class Booleans
    {
        /// <summary>
        /// Assigning the bare string converts it implicitly to a property name and states no
        /// default; the entries built with new pass one as their second argument.
        /// </summary>
        public static readonly BoolGamePropertyName AlwaysAimCheat = nameof(AlwaysAimCheat);
        public static readonly BoolGamePropertyName DisableShooting = nameof(DisableShooting);
        public static readonly BoolGamePropertyName PlayerImmortality = nameof(PlayerImmortality);
        public static readonly BoolGamePropertyName ShotZeroStats = nameof(ShotZeroStats);
        public static readonly BoolGamePropertyName PlayerAutoCast = nameof(PlayerAutoCast);
        public static readonly BoolGamePropertyName PlayerAutoAim = nameof(PlayerAutoAim);
        /// <summary>
        /// The second argument is the value read while the property was never set, so aim lock
        /// starts switched on in a new save.
        /// </summary>
        public static readonly BoolGamePropertyName UseAimLock = new(nameof(UseAimLock), true);
        public static readonly BoolGamePropertyName BotsAutoAim = new(nameof(BotsAutoAim), true);
        public static readonly BoolGamePropertyName CensoredSkins = nameof(CensoredSkins);
        public static readonly BoolGamePropertyName VisualizeAccuracy = nameof(VisualizeAccuracy);
        public static readonly BoolGamePropertyName UseSegmentsStaticBatching = nameof(UseSegmentsStaticBatching);
        public static readonly BoolGamePropertyName SkipTutorial = nameof(SkipTutorial);
        public static readonly BoolGamePropertyName SkipHeroFirstPreview = nameof(SkipHeroFirstPreview);
        public static readonly BoolGamePropertyName AllQuestGoalsAutoComplete = nameof(AllQuestGoalsAutoComplete);
        public static readonly BoolGamePropertyName ShowDamage = new(nameof(ShowDamage), true);
        /// <summary>
        /// EnableSessionSoundsCommand turns this into volume 1 or 0 for ambience and effects. With
        /// the default of true, a save that never stored the setting is audible.
        /// </summary>
        public static readonly BoolGamePropertyName Sound = new(nameof(Sound), true);
        public static readonly BoolGamePropertyName Music = new(nameof(Music), true);
    }

    /// <summary>Counters, and copies of what the game computes, for conditions of quests, tutorials and tabs.</summary>
    public static class Ints
    {
        public static readonly IntGamePropertyName SessionsCount = nameof(SessionsCount);
        public static readonly IntGamePropertyName SquadMinimumLvl = nameof(SquadMinimumLvl);
        public static readonly IntGamePropertyName TierLastViewed = nameof(TierLastViewed);
        public static readonly IntGamePropertyName LevelLastViewed = nameof(LevelLastViewed);
        public static readonly IntGamePropertyName CampaignLevelNumber = nameof(CampaignLevelNumber);
        public static readonly IntGamePropertyName TowerLevelNumber = nameof(TowerLevelNumber);
        public static readonly IntGamePropertyName OpenedSummonDrops = nameof(OpenedSummonDrops);
        /// <summary>
        /// Starts at 1, so a condition such as MaxReachedHeroLevel &gt;= 1 already holds before
        /// anything is stored.
        /// </summary>
        public static readonly IntGamePropertyName MaxReachedHeroLevel = new(nameof(MaxReachedHeroLevel), 1);
        /// <summary>
        /// Starts at 3: until a value is stored, a condition of tier &gt;= 3 holds and one of tier
        /// &gt;= 4 does not. Changing the default changes the outcome for saves without a stored
        /// value.
        /// </summary>
        public static readonly IntGamePropertyName MaxReachedHeroTier = new(nameof(MaxReachedHeroTier), 3);
        public static readonly IntGamePropertyName JumpMissionNumber = nameof(JumpMissionNumber);
        public static readonly IntGamePropertyName TeamDamageRoleCount = nameof(TeamDamageRoleCount);
        public static readonly IntGamePropertyName TeamTankRoleCount = nameof(TeamTankRoleCount);
        public static readonly IntGamePropertyName TeamSupportRoleCount = nameof(TeamSupportRoleCount);
        public static readonly IntGamePropertyName CampaignMissionStartCount = nameof(CampaignMissionStartCount);
        public static readonly IntGamePropertyName CampaignMissionCompleteCount = nameof(CampaignMissionCompleteCount);
        public static readonly IntGamePropertyName EndlessTowerStartCount = nameof(EndlessTowerStartCount);
        public static readonly IntGamePropertyName SpecialOrderStartCount = nameof(SpecialOrderStartCount);
        public static readonly IntGamePropertyName AdWatchedCount = nameof(AdWatchedCount);
        public static readonly IntGamePropertyName TimeRewardsCollectedCount = nameof(TimeRewardsCollectedCount);
        /// <summary>
        /// UpgradeItemSlotCommandHandler adds 1 after each paid slot level. The cheat command
        /// raises the level without touching this counter, so the two can drift apart.
        /// </summary>
        public static readonly IntGamePropertyName EquipmentItemUpgradedCount = nameof(EquipmentItemUpgradedCount);
        public static readonly IntGamePropertyName HeroLevelUpCount = nameof(HeroLevelUpCount);
        public static readonly IntGamePropertyName BurstUpgradeCount = nameof(BurstUpgradeCount);
        public static readonly IntGamePropertyName DailyQuestsCompletedCount = nameof(DailyQuestsCompletedCount);
        public static readonly IntGamePropertyName WeeklyQuestsCompletedCount = nameof(WeeklyQuestsCompletedCount);
        /// <summary>
        /// A key separate from MaxReachedHeroTier: storing one does not change the other, and this
        /// one states no default of 3.
        /// </summary>
        public static readonly IntGamePropertyName MaxHeroesTier = nameof(MaxHeroesTier);
    }

    /// <summary>
    /// These names are registered with the number formulas, while booleans and integers go to the
    /// other formula context.
    /// </summary>
    public static class Float
    {
        public static readonly FloatGamePropertyName LevelPowerAddition = nameof(LevelPowerAddition);
        public static readonly FloatGamePropertyName AverageItemsLevel = nameof(AverageItemsLevel);
        /// <summary>
        /// A multiplier of 1 changes nothing: 50 damage stays 50. A default of 0 would turn it into
        /// 0 in saves that never stored a value.
        /// </summary>
        public static readonly FloatGamePropertyName DamageToUnitsMultiplier = new(nameof(DamageToUnitsMultiplier), 1);
        public static readonly FloatGamePropertyName DamageToHeroesMultiplier = new(nameof(DamageToHeroesMultiplier), 1);
    }
}
