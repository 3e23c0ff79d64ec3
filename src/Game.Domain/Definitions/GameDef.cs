using Engine.Assets;
using Velmora.CoreAchievements;
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.FeatureToggles;
using Velmora.Purchasing;

namespace Game.Domain.Definitions;

/// All tables. A "*" stands for any folder, so that an area may bring rows of its own.
public sealed class GameDef(IEnumerableCache<TextAsset> cache)
{
    public readonly LookupCollection<FeatureDef> Features = cache.GetLookup<FeatureDef>("Configs/*/features", static def => def.key);
    public readonly LookupCollection<PurchaseDef> Purchases = cache.GetLookup<PurchaseDef>("Configs/*/purchases", static def => def.key);
    public readonly LookupCollection<HeroDef> Heroes = cache.GetLookup<HeroDef>("Configs/*/heroes", static def => def.key);
    public readonly LookupCollection<CampaignDef> Campaigns = cache.GetLookup<CampaignDef>("Configs/*/campaigns", static def => def.key);
    public readonly LookupCollection<LocationDef> Locations = cache.GetLookup<LocationDef>("Configs/*/locations", static def => def.key);
    public readonly LookupCollection<UnitDef> Units = cache.GetLookup<UnitDef>("Configs/*/units", static def => def.key);
    public readonly LookupCollection<WeaponDef> Weapons = cache.GetLookup<WeaponDef>("Configs/*/weapons", static def => def.key);
    public readonly LookupCollection<PropertyDef> Properties = cache.GetLookup<PropertyDef>("Configs/*/properties", static def => def.key);
    public readonly LookupCollection<ProjectileDef> Projectiles = cache.GetLookup<ProjectileDef>("Configs/*/projectiles", static def => def.key);
    public readonly LookupCollection<AchievementDef> Achievements = cache.GetLookup<AchievementDef>("Configs/*/achievements", static def => def.key);
    public readonly LookupCollection<ProgressTrackDef> ProgressTracks = cache.GetLookup<ProgressTrackDef>("Configs/*/progress_tracks", static def => def.key);
    public readonly LookupCollection<AbilityDef> Abilities = cache.GetLookup<AbilityDef>("Configs/*/abilities", static def => def.key);
    public readonly LookupCollection<AbilityCastDef> AbilityCasts = cache.GetLookup<AbilityCastDef>("Configs/*/ability_casts", static def => def.key);
    public readonly LookupCollection<CutsceneDef> Cutscenes = cache.GetLookup<CutsceneDef>("Configs/*/cutscenes", static def => def.key);
    public readonly LookupCollection<BuffDef> Buffs = cache.GetLookup<BuffDef>("Configs/*/buffs", static def => def.key);
    public readonly LookupCollection<BuffModifierDef> BuffModifiers = cache.GetLookup<BuffModifierDef>("Configs/*/buff_modifiers", static def => def.key);
    public readonly LookupCollection<CurrencyDef> Currencies = cache.GetLookup<CurrencyDef>("Configs/*/currencies", static def => def.key);
    public readonly LookupCollection<DropDef> Drops = cache.GetLookup<DropDef>("Configs/*/drops", static def => def.type);
    public readonly LookupCollection<MainTabDef> MainTabs = cache.GetLookup<MainTabDef>("Configs/*/main_tabs", static def => def.key);
    public readonly LookupCollection<TeamDef> Teams = cache.GetLookup<TeamDef>("Configs/*/teams", static def => def.key);
    public readonly LookupCollection<SummonDef> Summons = cache.GetLookup<SummonDef>("Configs/*/summons", static def => def.key);
    public readonly LookupCollection<ReceiptDef> Receipts = cache.GetLookup<ReceiptDef>("Configs/*/receipts", static def => def.key);
    public readonly LookupCollection<ItemDef> Items = cache.GetLookup<ItemDef>("Configs/*/items", static def => def.key);
    public readonly LookupCollection<TimeRewardDef> TimeRewards = cache.GetLookup<TimeRewardDef>("Configs/*/time_rewards", static def => def.key);
    public readonly LookupCollection<SummonItemDef> SummonItems = cache.GetLookup<SummonItemDef>("Configs/*/summon_items", static def => def.key);
    public readonly LookupCollection<TutorialDef> Tutorials = cache.GetLookup<TutorialDef>("Configs/*/tutorials", static def => def.key);
    public readonly LookupCollection<DestructibleDef> Destructibles = cache.GetLookup<DestructibleDef>("Configs/*/destructibles", static def => def.key);
    public readonly LookupCollection<SkillDef> Skills = cache.GetLookup<SkillDef>("Configs/*/skills", static def => def.key);
    public readonly LookupCollection<SquadSlotDef> SquadSlots = cache.GetLookup<SquadSlotDef>("Configs/*/squad_slots", static def => def.key);
    public readonly LookupCollection<UnitStatsDef> UnitStats = cache.GetLookup<UnitStatsDef>("Configs/*/unit_stats", static def => def.key);
    public readonly LookupCollection<SpecialOrderDef> SpecialOrders = cache.GetLookup<SpecialOrderDef>("Configs/*/special_orders", static def => def.key);
    public readonly LookupCollection<SpecialOrdersRewardDef> SpecialOrdersRewards = cache.GetLookup<SpecialOrdersRewardDef>("Configs/*/special_orders_rewards", static def => def.key);
    public readonly LookupCollection<StatDef> Stats = cache.GetLookup<StatDef>("Configs/*/stats", static def => def.key);
    public readonly LookupCollection<EquippedSlotDef> EquippedSlots = cache.GetLookup<EquippedSlotDef>("Configs/*/equipped_slots", static def => def.key);
    public readonly LookupCollection<UnitSpawnDef> UnitSpawns = cache.GetLookup<UnitSpawnDef>("Configs/*/unit_spawns", static def => def.key);
    public readonly LookupCollection<BurstDef> Bursts = cache.GetLookup<BurstDef>("Configs/*/bursts", static def => def.key);
    public readonly LookupCollection<EndlessTowerDef> EndlessTowers = cache.GetLookup<EndlessTowerDef>("Configs/*/endless_towers", static def => def.key);
    public readonly LookupCollection<WishListSlotDef> WishListSlots = cache.GetLookup<WishListSlotDef>("Configs/*/wish_list_slots", static def => def.key);
    public readonly LookupCollection<AdOfferDef> SmartOffers = cache.GetLookup<AdOfferDef>("Configs/*/ad_offers", static def => def.key);
    public readonly LookupCollection<StoreItemDef> StoreItems = cache.GetLookup<StoreItemDef>("Configs/*/store_items", static def => def.key);
    public readonly LookupCollection<StoreCurrencyItemDef> StoreCurrencyItems = cache.GetLookup<StoreCurrencyItemDef>("Configs/*/store_currency_items", static def => def.key);
    public readonly LookupCollection<StoreGiftDef> StoreGifts = cache.GetLookup<StoreGiftDef>("Configs/*/store_gifts", static def => def.key);
    public readonly LookupCollection<QuestDef> Quests = cache.GetLookup<QuestDef>("Configs/*/quests", static def => def.key);
    public readonly LookupCollection<RewardsPassDef> RewardsPasses = cache.GetLookup<RewardsPassDef>("Configs/*/reward_passes", static def => def.key);
    public readonly LookupCollection<CoreAchievementDef> CoreAchievements = cache.GetLookup<CoreAchievementDef>("Configs/*/core_achievements", static def => def.key);
}
