/*
 * Loads the game's tables from cached text assets, one lookup per table. Each field initializer
 * runs while the object is built: it gives GetRequiredLookup a config name and a function that
 * picks a row's key, and keeps the resulting collection in a readonly field. No initializer reads
 * another field, so their order is free, but if one throws, construction fails and there is no
 * GameDef. Rows name each other by string, and such a string is followed by a lookup in the
 * matching field. A new table needs a row type, a name in Configs and a field here.
 */
using Engine.Assets;
using Velmora.AdAchievements;
using Velmora.CoreAchievements;
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.FeatureToggles;
using Velmora.Notifications;
using Velmora.Purchasing;
using static Game.Domain.CoreConstants;

namespace Game.Domain.Definitions;

/// <summary>All tables.</summary>
public sealed class GameDef(IEnumerableCache<TextAsset> cache)
{
    public readonly LookupCollection<FeatureDef> Features = cache.GetRequiredLookup<FeatureDef>(Configs.FEATURES, static def => def.key);
    public readonly LookupCollection<PurchaseDef> Purchases = cache.GetRequiredLookup<PurchaseDef>(Configs.PURCHASES, static def => def.key);
    /// <summary>
    /// BurstDef.heroKey names a row here, so several bursts can belong to one hero.
    /// </summary>
    public readonly LookupCollection<HeroDef> Heroes = cache.GetRequiredLookup<HeroDef>(Configs.HEROES, static def => def.key);
    public readonly LookupCollection<CampaignDef> Campaigns = cache.GetRequiredLookup<CampaignDef>(Configs.CAMPAIGNS, static def => def.key);
    /// <summary>
    /// EndlessTowerDef.locationKey names a row of this table.
    /// </summary>
    public readonly LookupCollection<LocationDef> Locations = cache.GetRequiredLookup<LocationDef>(Configs.LOCATIONS, static def => def.key);
    /// <summary>
    /// AbilityDef names units here in three columns: the one it conjures, the one it casts and the
    /// one in its death condition.
    /// </summary>
    public readonly LookupCollection<UnitDef> Units = cache.GetRequiredLookup<UnitDef>(Configs.UNITS, static def => def.key);
    public readonly LookupCollection<WeaponDef> Weapons = cache.GetRequiredLookup<WeaponDef>(Configs.WEAPONS, static def => def.key);
    public readonly LookupCollection<PropertyDef> Properties = cache.GetRequiredLookup<PropertyDef>(Configs.PROPERTIES, static def => def.key);
    public readonly LookupCollection<ProjectileDef> Projectiles = cache.GetRequiredLookup<ProjectileDef>(Configs.PROJECTILES, static def => def.key);
    public readonly LookupCollection<AchievementDef> Achievements = cache.GetRequiredLookup<AchievementDef>(Configs.ACHIEVEMENTS, static def => def.key);
    public readonly LookupCollection<ProgressTrackDef> ProgressTracks = cache.GetRequiredLookup<ProgressTrackDef>(Configs.PROGRESS_TRACKS, static def => def.key);
    /// <summary>
    /// Abilities also name each other, through metaAbilityKey and two condition columns, so code
    /// that follows these keys may come back to a row it has already seen.
    /// </summary>
    public readonly LookupCollection<AbilityDef> Abilities = cache.GetRequiredLookup<AbilityDef>(Configs.ABILITIES, static def => def.key);
    /// <summary>
    /// Reached from AbilityDef.cast. A cast in turn can lead on to Cutscenes, Projectiles and
    /// Tutorials.
    /// </summary>
    public readonly LookupCollection<AbilityCastDef> AbilityCasts = cache.GetRequiredLookup<AbilityCastDef>(Configs.ABILITY_CASTS, static def => def.key);
    public readonly LookupCollection<CutsceneDef> Cutscenes = cache.GetRequiredLookup<CutsceneDef>(Configs.CUTSCENES, static def => def.key);
    /// <summary>
    /// Buffs and Abilities point at each other. The rows hold keys and not objects, so neither
    /// table has to exist before the other is loaded.
    /// </summary>
    public readonly LookupCollection<BuffDef> Buffs = cache.GetRequiredLookup<BuffDef>(Configs.BUFFS, static def => def.key);
    /// <summary>
    /// A modifier is found under its own key, not that of its buff. To get the modifiers of one
    /// buff, filter the rows by buffKey.
    /// </summary>
    public readonly LookupCollection<BuffModifierDef> BuffModifiers = cache.GetRequiredLookup<BuffModifierDef>(Configs.BUFF_MODIFIERS, static def => def.key);
    /// <summary>
    /// Keys of this table also serve as dictionary keys in prices and drops, such as BurstDef.price
    /// and EndlessTowerDef.currencyDrops.
    /// </summary>
    public readonly LookupCollection<CurrencyDef> Currencies = cache.GetRequiredLookup<CurrencyDef>(Configs.CURRENCIES, static def => def.key);
    /// <summary>
    /// The one table here that is looked up by type instead of key. Its rows are declared as
    /// DropDef, so read the actual class, such as CurrencyDropDef, to get at the columns of one
    /// kind of drop.
    /// </summary>
    public readonly LookupCollection<DropDef> Drops = cache.GetRequiredLookup<DropDef>(Configs.DROPS, static def => def.type);
    public readonly LookupCollection<MainTabDef> MainTabs = cache.GetRequiredLookup<MainTabDef>(Configs.MAIN_TABS, static def => def.key);
    public readonly LookupCollection<TeamDef> Teams = cache.GetRequiredLookup<TeamDef>(Configs.TEAMS, static def => def.key);
    public readonly LookupCollection<SummonDef> Summons = cache.GetRequiredLookup<SummonDef>(Configs.SUMMONS, static def => def.key);
    public readonly LookupCollection<ReceiptDef> Receipts = cache.GetRequiredLookup<ReceiptDef>(Configs.RECEIPTS, static def => def.key);
    public readonly LookupCollection<ItemDef> Items = cache.GetRequiredLookup<ItemDef>(Configs.ITEMS, static def => def.key);
    public readonly LookupCollection<TimeRewardDef> TimeRewards = cache.GetRequiredLookup<TimeRewardDef>(Configs.TIME_REWARDS, static def => def.key);
    public readonly LookupCollection<SummonItemDef> SummonItems = cache.GetRequiredLookup<SummonItemDef>(Configs.SUMMON_ITEMS, static def => def.key);
    public readonly LookupCollection<TutorialDef> Tutorials = cache.GetRequiredLookup<TutorialDef>(Configs.TUTORIALS, static def => def.key);
    public readonly LookupCollection<DestructibleDef> Destructibles = cache.GetRequiredLookup<DestructibleDef>(Configs.DESTRUCTIBLES, static def => def.key);
    public readonly LookupCollection<SkillDef> Skills = cache.GetRequiredLookup<SkillDef>(Configs.SKILLS, static def => def.key);
    public readonly LookupCollection<SquadSlotDef> SquadSlots = cache.GetRequiredLookup<SquadSlotDef>(Configs.SQUAD_SLOTS, static def => def.key);
    public readonly LookupCollection<UnitStatsDef> UnitStats = cache.GetRequiredLookup<UnitStatsDef>(Configs.UNIT_STATS, static def => def.key);
    public readonly LookupCollection<SpecialOrderDef> SpecialOrders = cache.GetRequiredLookup<SpecialOrderDef>(Configs.SPECIAL_ORDERS, static def => def.key);
    public readonly LookupCollection<SpecialOrdersRewardDef> SpecialOrdersRewards = cache.GetRequiredLookup<SpecialOrdersRewardDef>(Configs.SPECIAL_ORDERS_REWARDS, static def => def.key);
    public readonly LookupCollection<StatDef> Stats = cache.GetRequiredLookup<StatDef>(Configs.STATS, static def => def.key);
    /// <summary>
    /// The lookup goes by key alone. Finding the row for a slot type and a weapon type takes a
    /// search through the rows.
    /// </summary>
    public readonly LookupCollection<EquippedSlotDef> EquippedSlots = cache.GetRequiredLookup<EquippedSlotDef>(Configs.EQUIPPED_SLOTS, static def => def.key);
    public readonly LookupCollection<UnitSpawnDef> UnitSpawns = cache.GetRequiredLookup<UnitSpawnDef>(Configs.UNIT_SPAWNS, static def => def.key);
    public readonly LookupCollection<BurstDef> Bursts = cache.GetRequiredLookup<BurstDef>(Configs.BURSTS, static def => def.key);
    public readonly LookupCollection<EndlessTowerDef> EndlessTowers = cache.GetRequiredLookup<EndlessTowerDef>(Configs.ENDLESS_TOWERS, static def => def.key);
    public readonly LookupCollection<WishListSlotDef> WishListSlots = cache.GetRequiredLookup<WishListSlotDef>(Configs.WISH_LIST_SLOTS, static def => def.key);
    /// <summary>
    /// Field and source have different names: these rows are AdOfferDef, read from AD_OFFERS.
    /// </summary>
    public readonly LookupCollection<AdOfferDef> SmartOffers = cache.GetRequiredLookup<AdOfferDef>(Configs.AD_OFFERS, static def => def.key);
    public readonly LookupCollection<StoreItemDef> StoreItems = cache.GetRequiredLookup<StoreItemDef>(Configs.STORE_ITEMS, static def => def.key);
    public readonly LookupCollection<StoreCurrencyItemDef> StoreCurrencyItems = cache.GetRequiredLookup<StoreCurrencyItemDef>(Configs.STORE_CURRENCY_ITEMS, static def => def.key);
    public readonly LookupCollection<StoreGiftDef> StoreGifts = cache.GetRequiredLookup<StoreGiftDef>(Configs.STORE_GIFTS, static def => def.key);
    public readonly LookupCollection<QuestDef> Quests = cache.GetRequiredLookup<QuestDef>(Configs.QUESTS, static def => def.key);
    public readonly LookupCollection<RewardsPassDef> RewardsPasses = cache.GetRequiredLookup<RewardsPassDef>(Configs.REWARD_PASSES, static def => def.key);
    /// <summary>
    /// Separate from Achievements above, with a row type and a config of its own, as is
    /// AdAchievements below.
    /// </summary>
    public readonly LookupCollection<CoreAchievementDef> CoreAchievements = cache.GetRequiredLookup<CoreAchievementDef>(Configs.CORE_ACHIEVEMENTS, static def => def.key);
    public readonly LookupCollection<AdAchievementDef> AdAchievements = cache.GetRequiredLookup<AdAchievementDef>(Configs.AD_ACHIEVEMENTS, static def => def.key);
    public readonly LookupCollection<GameNotificationDef> Notifications = cache.GetRequiredLookup<GameNotificationDef>(Configs.NOTIFICATIONS, static def => def.key);
}
