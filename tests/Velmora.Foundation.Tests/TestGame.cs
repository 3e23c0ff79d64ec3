/*
 * Gives the tests an application of their own: a saved game, the definitions beside it, and the
 * modules that load both. TestGameDefModule reads config texts into a TestGameDef, and
 * TestUserDataModule turns saved data into a TestGame and then hands out a Veterans record drawn
 * from it. HeroesModel brings hero definitions and saved heroes together by key, with a HeroModel
 * for a hero. A test can steer all this through its config texts and its save, without touching
 * the classes.
 */
using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Velmora.AdAchievements;
using Velmora.Collections;
using Velmora.CoreAchievements;
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.FeatureToggles;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Modules.Definitions;
using Velmora.Modules.UserData;
using Velmora.Notifications;
using Velmora.Purchasing;
using Velmora.UserData;
using Velmora.UserStats;

namespace Velmora.Foundation.Tests;

/// <summary>The saved game of the test application: some coins and some heroes.</summary>
sealed class TestGame : UdObject
{
    public TestGame(UdArgs args) : base(args)
    {
        Coins = Child("coins");
        // The repo makes its entries through this factory, which passes on the place in the save
        // where the entry belongs.
        Heroes = new UdRepo<HeroData>(Child("heroes"), place => new HeroData(place));
        Properties = new UdGamePropertiesData(Child("properties"));
        Drops = new UdDropRepo(Child("drops"));
        Features = new UdFeaturesRepo(Child("features"));
        Stats = new UdUserStatsRepo(Child("user_stats"));
        Purchases = new UdPurchasesRepo(Child("purchases"));
        AdAchievements = new UdAdAchievementsRepo(Child("ad_achievements"));
    }

    public UdValue<int> Coins { get; }

    public UdRepo<HeroData> Heroes { get; }

    public UdGamePropertiesData Properties { get; }

    public UdDropRepo Drops { get; }

    public UdFeaturesRepo Features { get; }

    public UdUserStatsRepo Stats { get; }

    public UdPurchasesRepo Purchases { get; }

    public UdAdAchievementsRepo AdAchievements { get; }
}

sealed class HeroData : UdObject
{
    public HeroData(UdArgs args) : base(args) => IsBroken = Child("is_broken");

    public UdValue<bool> IsBroken { get; }
}

[DDEObject]
sealed class HeroDef
{
    [DDE("key")] public string key = null!;
}

sealed class HeroModel(Lifetime lifetime, HeroDef def, HeroData data) : Model<HeroDef, HeroData>(lifetime, def, data)
{
    public override void Initialize()
    {
        // A saved "is_broken" of true is enough to make this model fail to initialize, so a test
        // can provoke the fault from data alone.
        if (Data.IsBroken.Value)
            throw new InvalidOperationException("This hero is broken");
    }
}

sealed class HeroesModel(Lifetime lifetime, LookupCollection<HeroDef> defs, UdRepo<HeroData> data)
    : KeyedSingleInstanceModel<HeroDef, HeroData, HeroModel>(lifetime, defs, data.Lookup)
{
    /// <summary>
    /// Keys are joined by single spaces in the order of Values; without heroes the text is empty.
    /// </summary>
    public string Names => string.Join(' ', Values.Select(hero => hero.Def.key));
}

sealed class TestGameDef
{
    /// <summary>
    /// The null! merely quiets the compiler. CreateDef assigns all of these lookups, so one added
    /// here needs a line there too, or it stays null.
    /// </summary>
    public LookupCollection<HeroDef> Heroes = null!;
    public LookupCollection<FeatureDef> Features = null!;
    public LookupCollection<PurchaseDef> Purchases = null!;
    public LookupCollection<CoreAchievementDef> CoreAchievements = null!;
    public LookupCollection<AdAchievementDef> AdAchievements = null!;
    public LookupCollection<GameNotificationDef> Notifications = null!;
}

sealed class TestGameDefModule(AssetStore assets) : GameDefBaseModule<TestGameDef>(assets)
{
    /// <summary>
    /// The selector beside each path says which field becomes the lookup's key, here the
    /// definition's own key.
    /// </summary>
    protected override TestGameDef CreateDef(IEnumerableCache<TextAsset> cache) => new()
    {
        Heroes = cache.GetLookup<HeroDef>("Configs/*/heroes", hero => hero.key),
        Features = cache.GetLookup<FeatureDef>("Configs/*/features", feature => feature.key),
        Purchases = cache.GetLookup<PurchaseDef>("Configs/*/purchases", purchase => purchase.key),
        CoreAchievements = cache.GetLookup<CoreAchievementDef>("Configs/*/core_achievements", achievement => achievement.key),
        AdAchievements = cache.GetLookup<AdAchievementDef>("Configs/*/ad_achievements", achievement => achievement.key),
        Notifications = cache.GetLookup<GameNotificationDef>("Configs/*/notifications", notification => notification.key),
    };
}

sealed class TestUserDataModule(DataFolder data, Lifecycle lifecycle) : UserDataModuleBase<TestGame>(data, lifecycle)
{
    /// <summary>The heroes that the game was loaded with.</summary>
    public sealed record Veterans(int Count);

    public override void Setup(ModuleSetup module)
    {
        base.Setup(module);
        // Announces the type that Install registers below; the two belong together and must change
        // together.
        module.Provides<Veterans>();
    }

    protected override TestGame CreateUserData(UdArgs args) => new(args);

    protected override Task Install(Resolver resolver, TestGame userData)
    {
        // The count is taken once, at installation. The record holds a plain number, so heroes
        // added afterwards do not change it.
        resolver.Register<Veterans>().To(new Veterans(userData.Heroes.Lookup.Count));
        return Task.CompletedTask;
    }
}
