/*
 * Root of the saved game, a tree of values and repos in which each property is bound to one named
 * child. The constructor does the binding once, and the getters only hand out the nodes it made.
 * Models such as CurrenciesModel take the Lookup of a repo from here, while commands change the
 * entries, so both work on the same data. Data classes for single entries, such as CurrencyData,
 * repeat the pattern one level down.
 */
using Velmora.AdAchievements;
using Velmora.DropSystem;
using Velmora.FeatureToggles;
using Velmora.GameProperties;
using Velmora.Purchasing;
using Velmora.UserData;
using Velmora.UserStats;

namespace Game.Domain.Data;

/// <summary>The saved game. Names and order stand in players' files: fields are added at the end and never renamed.</summary>
public sealed class GameData : UdObject
{
    /// <summary>
    /// The calls to Child below run in the order that the summary protects, so a new field needs
    /// its line at the end here as well as a property. A property that is declared but not bound
    /// here would stay null.
    /// </summary>
    public GameData(UdArgs args) : base(args)
    {
        // The type of the property decides what the result of Child becomes: here a nullable
        // string, for FreeCollectsTimeRewards a GameTime.
        CurrentLocation = Child("current_location");
        TargetLocation = Child("target_location");
        CurrentCampaign = Child("current_campaign");
        CurrentMapCampaign = Child("current_map_campaign");
        FreeCollectsTimeRewards = Child("free_collects_time_rewards");
        Properties = new(Child("properties"));
        Features = new(Child("features"));
        UserStats = new(Child("user_stats"));
        Purchases = new(Child("purchases"));
        Drops = new(Child("drops"));
        // Saved as campaigns, though the property is called CampaignChapters. Go by the string
        // when reading a save, and leave it alone when renaming the property. The lambda tells the
        // repo how to build an entry for a given place; being static, it captures nothing.
        CampaignChapters = new(Child("campaigns"), static place => new CampaignData(place));
        // Both CurrenciesModel and the handler of InitialConfigureCurrenciesCommand work on the
        // Lookup of this repo.
        Currencies = new(Child("currencies"), static place => new CurrencyData(place));
        Heroes = new(Child("heroes"), static place => new HeroData(place));
        Units = new(Child("units"), static place => new UnitData(place));
        Locations = new(Child("locations"), static place => new LocationData(place));
        // Entries here are single living units under their own guid, kept apart from those in
        // Units.
        AliveUnits = new(Child("alive_units"), static place => new AliveUnitData(place));
        Weapons = new(Child("weapons"), static place => new WeaponData(place));
        Projectiles = new(Child("projectiles"), static place => new ProjectileData(place));
        ProgressTracks = new(Child("progress_tracks"), static place => new ProgressTrackData(place));
        Skills = new(Child("skills"), static place => new SkillData(place));
        // Each entry points to a skill by its skill_guid, so an ability is not stored inside the
        // skill.
        Abilities = new(Child("abilities"), static place => new AbilityData(place));
        Cutscenes = new(Child("cutscenes"), static place => new CutsceneData(place));
        Buffs = new(Child("buffs"), static place => new BuffData(place));
        // Entries name their target by unit_guid, so removing a unit does not by itself remove its
        // buffs from this repo.
        AliveBuffs = new(Child("alive_buffs"), static place => new AliveBuffData(place));
        MainTabs = new(Child("main_tabs"), static place => new MainTabData(place));
        Teams = new(Child("teams"), static place => new TeamData(place));
        Receipts = new(Child("receipts"), static place => new ReceiptData(place));
        TimeRewards = new(Child("time_rewards"), static place => new TimeRewardData(place));
        SharedItems = new(Child("shared_items"), static place => new SharedItemData(place));
        EquippedSlots = new(Child("equipped_slots"), static place => new EquippedSlotData(place));
        // This repo needs no lambda, as its class takes only the place. The same goes for
        // SpecialOrders, Summons, EndlessTowers and those from Properties to Drops.
        ReceivedItems = new(Child("received_items"));
        SummonItems = new(Child("summon_items"), static place => new SummonItemData(place));
        Tutorials = new(Child("tutorials"), static place => new TutorialData(place));
        Destructibles = new(Child("destructibles"), static place => new DestructibleData(place));
        SquadSlots = new(Child("squad_slots"), static place => new SquadSlotData(place));
        UnitSpawns = new(Child("unit_spawns"), static place => new UnitSpawnData(place));
        Bursts = new(Child("bursts"), static place => new BurstData(place));
        // Saved as wish_slots, shorter than the property name.
        WishListSlots = new(Child("wish_slots"), static place => new WishListSlotData(place));
        StoreItems = new(Child("store_items"), static place => new StoreItemData(place));
        StoreCurrencyItems = new(Child("store_currency_items"), static place => new StoreCurrencyItemData(place));
        StoreGifts = new(Child("store_gifts"), static place => new StoreGiftData(place));
        Quests = new(Child("quests"), static place => new QuestData(place));
        // Saved as reward_passes, without the s that the property has after Reward.
        RewardsPasses = new(Child("reward_passes"), static place => new RewardPassData(place));
        AdOffers = new(Child("ad_offers"), static place => new AdOfferData(place));
        SpecialOrders = new(Child("special_orders"));
        Summons = new(Child("summons"));
        EndlessTowers = new(Child("endless_towers"));
        // A plain value below the repos. Moving it up to the other plain values would break the
        // fixed order.
        HubLoadedFirstTime = Child("hub_loaded_first_time");
        AdAchievements = new(Child("ad_achievements"));
    }

    /// <summary>
    /// These four may hold null, so readers have to handle a save without a location or campaign.
    /// </summary>
    public UdValue<string?> CurrentLocation { get; }
    public UdValue<string?> TargetLocation { get; }
    public UdValue<string?> CurrentCampaign { get; }
    public UdValue<string?> CurrentMapCampaign { get; }
    public UdValue<GameTime> FreeCollectsTimeRewards { get; }
    public UdGamePropertiesData Properties { get; }
    public UdFeaturesRepo Features { get; }
    public UdUserStatsRepo UserStats { get; }
    public UdPurchasesRepo Purchases { get; }
    public UdDropRepo Drops { get; }
    public UdRepo<CampaignData> CampaignChapters { get; }
    public UdRepo<CurrencyData> Currencies { get; }
    public UdRepo<HeroData> Heroes { get; }
    public UdRepo<UnitData> Units { get; }
    public UdRepo<LocationData> Locations { get; }
    public UdRepo<AliveUnitData> AliveUnits { get; }
    public UdRepo<WeaponData> Weapons { get; }
    public UdRepo<ProjectileData> Projectiles { get; }
    public UdRepo<ProgressTrackData> ProgressTracks { get; }
    public UdRepo<SkillData> Skills { get; }
    public UdRepo<AbilityData> Abilities { get; }
    public UdRepo<CutsceneData> Cutscenes { get; }
    public UdRepo<BuffData> Buffs { get; }
    public UdRepo<AliveBuffData> AliveBuffs { get; }
    public UdRepo<MainTabData> MainTabs { get; }
    public UdRepo<TeamData> Teams { get; }
    public UdRepo<ReceiptData> Receipts { get; }
    public UdRepo<TimeRewardData> TimeRewards { get; }
    public UdRepo<SharedItemData> SharedItems { get; }
    public UdRepo<EquippedSlotData> EquippedSlots { get; }
    public ReceivedItemsRepoData ReceivedItems { get; }
    public UdRepo<SummonItemData> SummonItems { get; }
    public UdRepo<TutorialData> Tutorials { get; }
    public UdRepo<DestructibleData> Destructibles { get; }
    public UdRepo<SquadSlotData> SquadSlots { get; }
    public UdRepo<UnitSpawnData> UnitSpawns { get; }
    public UdRepo<BurstData> Bursts { get; }
    public UdRepo<WishListSlotData> WishListSlots { get; }
    public UdRepo<StoreItemData> StoreItems { get; }
    public UdRepo<StoreCurrencyItemData> StoreCurrencyItems { get; }
    public UdRepo<StoreGiftData> StoreGifts { get; }
    public UdRepo<QuestData> Quests { get; }
    public UdRepo<RewardPassData> RewardsPasses { get; }
    public UdRepo<AdOfferData> AdOffers { get; }
    public UdSpecialOrdersRepo SpecialOrders { get; }
    public UdSummonsRepo Summons { get; }
    public UdEndlessTowersRepo EndlessTowers { get; }
    public UdValue<bool> HubLoadedFirstTime { get; }
    public UdAdAchievementsRepo AdAchievements { get; }
}
