using Engine.Assets;
using Velmora.AdAchievements;
using Velmora.CoreAchievements;
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.FeatureToggles;
using Velmora.Notifications;
using Velmora.Purchasing;

namespace Game.Domain.Definitions;

/// All tables. A "*" stands for any folder, so that an area may bring rows of its own.
public sealed class GameDef(IEnumerableCache<TextAsset> cache)
{
    public readonly LookupCollection<FeatureDef> Features = cache.GetRequiredLookup<FeatureDef>("Configs/*/features", static def => def.key);
    public readonly LookupCollection<PurchaseDef> Purchases = cache.GetRequiredLookup<PurchaseDef>("Configs/*/purchases", static def => def.key);
    public readonly LookupCollection<HeroDef> Heroes = cache.GetRequiredLookup<HeroDef>("Configs/*/heroes", static def => def.key);
    public readonly LookupCollection<CampaignDef> Campaigns = cache.GetRequiredLookup<CampaignDef>("Configs/*/campaigns", static def => def.key);
    public readonly LookupCollection<LocationDef> Locations = cache.GetRequiredLookup<LocationDef>("Configs/*/locations", static def => def.key);
    public readonly LookupCollection<UnitDef> Units = cache.GetRequiredLookup<UnitDef>("Configs/*/units", static def => def.key);
    public readonly LookupCollection<WeaponDef> Weapons = cache.GetRequiredLookup<WeaponDef>("Configs/*/weapons", static def => def.key);
    public readonly LookupCollection<PropertyDef> Properties = cache.GetRequiredLookup<PropertyDef>("Configs/*/properties", static def => def.key);
    public readonly LookupCollection<ProjectileDef> Projectiles = cache.GetRequiredLookup<ProjectileDef>("Configs/*/projectiles", static def => def.key);
    public readonly LookupCollection<AchievementDef> Achievements = cache.GetRequiredLookup<AchievementDef>("Configs/*/achievements", static def => def.key);
    public readonly LookupCollection<ProgressTrackDef> ProgressTracks = cache.GetRequiredLookup<ProgressTrackDef>("Configs/*/progress_tracks", static def => def.key);
    public readonly LookupCollection<AbilityDef> Abilities = cache.GetRequiredLookup<AbilityDef>("Configs/*/abilities", static def => def.key);
    public readonly LookupCollection<AbilityCastDef> AbilityCasts = cache.GetRequiredLookup<AbilityCastDef>("Configs/*/ability_casts", static def => def.key);
    public readonly LookupCollection<CutsceneDef> Cutscenes = cache.GetRequiredLookup<CutsceneDef>("Configs/*/cutscenes", static def => def.key);
    public readonly LookupCollection<BuffDef> Buffs = cache.GetRequiredLookup<BuffDef>("Configs/*/buffs", static def => def.key);
    public readonly LookupCollection<BuffModifierDef> BuffModifiers = cache.GetRequiredLookup<BuffModifierDef>("Configs/*/buff_modifiers", static def => def.key);
    public readonly LookupCollection<CurrencyDef> Currencies = cache.GetRequiredLookup<CurrencyDef>("Configs/*/currencies", static def => def.key);
    public readonly LookupCollection<DropDef> Drops = cache.GetRequiredLookup<DropDef>("Configs/*/drops", static def => def.type);
    public readonly LookupCollection<MainTabDef> MainTabs = cache.GetRequiredLookup<MainTabDef>("Configs/*/main_tabs", static def => def.key);
    public readonly LookupCollection<TeamDef> Teams = cache.GetRequiredLookup<TeamDef>("Configs/*/teams", static def => def.key);
    public readonly LookupCollection<SummonDef> Summons = cache.GetRequiredLookup<SummonDef>("Configs/*/summons", static def => def.key);
    public readonly LookupCollection<ReceiptDef> Receipts = cache.GetRequiredLookup<ReceiptDef>("Configs/*/receipts", static def => def.key);
    public readonly LookupCollection<ItemDef> Items = cache.GetRequiredLookup<ItemDef>("Configs/*/items", static def => def.key);
    public readonly LookupCollection<TimeRewardDef> TimeRewards = cache.GetRequiredLookup<TimeRewardDef>("Configs/*/time_rewards", static def => def.key);
    public readonly LookupCollection<SummonItemDef> SummonItems = cache.GetRequiredLookup<SummonItemDef>("Configs/*/summon_items", static def => def.key);
    public readonly LookupCollection<TutorialDef> Tutorials = cache.GetRequiredLookup<TutorialDef>("Configs/*/tutorials", static def => def.key);
    public readonly LookupCollection<DestructibleDef> Destructibles = cache.GetRequiredLookup<DestructibleDef>("Configs/*/destructibles", static def => def.key);
    public readonly LookupCollection<SkillDef> Skills = cache.GetRequiredLookup<SkillDef>("Configs/*/skills", static def => def.key);
    public readonly LookupCollection<SquadSlotDef> SquadSlots = cache.GetRequiredLookup<SquadSlotDef>("Configs/*/squad_slots", static def => def.key);
    public readonly LookupCollection<UnitStatsDef> UnitStats = cache.GetRequiredLookup<UnitStatsDef>("Configs/*/unit_stats", static def => def.key);
    public readonly LookupCollection<SpecialOrderDef> SpecialOrders = cache.GetRequiredLookup<SpecialOrderDef>("Configs/*/special_orders", static def => def.key);
    public readonly LookupCollection<SpecialOrdersRewardDef> SpecialOrdersRewards = cache.GetRequiredLookup<SpecialOrdersRewardDef>("Configs/*/special_orders_rewards", static def => def.key);
    public readonly LookupCollection<StatDef> Stats = cache.GetRequiredLookup<StatDef>("Configs/*/stats", static def => def.key);
    public readonly LookupCollection<EquippedSlotDef> EquippedSlots = cache.GetRequiredLookup<EquippedSlotDef>("Configs/*/equipped_slots", static def => def.key);
    public readonly LookupCollection<UnitSpawnDef> UnitSpawns = cache.GetRequiredLookup<UnitSpawnDef>("Configs/*/unit_spawns", static def => def.key);
    public readonly LookupCollection<BurstDef> Bursts = cache.GetRequiredLookup<BurstDef>("Configs/*/bursts", static def => def.key);
    public readonly LookupCollection<EndlessTowerDef> EndlessTowers = cache.GetRequiredLookup<EndlessTowerDef>("Configs/*/endless_towers", static def => def.key);
    public readonly LookupCollection<WishListSlotDef> WishListSlots = cache.GetRequiredLookup<WishListSlotDef>("Configs/*/wish_list_slots", static def => def.key);
    public readonly LookupCollection<AdOfferDef> SmartOffers = cache.GetRequiredLookup<AdOfferDef>("Configs/*/ad_offers", static def => def.key);
    public readonly LookupCollection<StoreItemDef> StoreItems = cache.GetRequiredLookup<StoreItemDef>("Configs/*/store_items", static def => def.key);
    public readonly LookupCollection<StoreCurrencyItemDef> StoreCurrencyItems = cache.GetRequiredLookup<StoreCurrencyItemDef>("Configs/*/store_currency_items", static def => def.key);
    public readonly LookupCollection<StoreGiftDef> StoreGifts = cache.GetRequiredLookup<StoreGiftDef>("Configs/*/store_gifts", static def => def.key);
    public readonly LookupCollection<QuestDef> Quests = cache.GetRequiredLookup<QuestDef>("Configs/*/quests", static def => def.key);
    public readonly LookupCollection<RewardsPassDef> RewardsPasses = cache.GetRequiredLookup<RewardsPassDef>("Configs/*/reward_passes", static def => def.key);
    public readonly LookupCollection<CoreAchievementDef> CoreAchievements = cache.GetRequiredLookup<CoreAchievementDef>("Configs/*/core_achievements", static def => def.key);
    public readonly LookupCollection<AdAchievementDef> AdAchievements = cache.GetRequiredLookup<AdAchievementDef>("Configs/*/ad_achievements", static def => def.key);
    public readonly LookupCollection<GameNotificationDef> Notifications = cache.GetRequiredLookup<GameNotificationDef>("Configs/*/notifications", static def => def.key);
}
