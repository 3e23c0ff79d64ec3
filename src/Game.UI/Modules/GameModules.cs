/*
 * Lists the modules that make up the game, for the framework to install. Create puts the host's
 * own services, the game's shared classes and its feature modules into one list, then adds a
 * platform part at the end. That part comes from CreateServices when SDKs are given and from
 * CreateDummyServices when they are null. The debug cheats come last, and just when asked for.
 */
using Engine.Hosting;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Modules;
using Game.ECS.Systems.Aiming;
using Game.ECS.Systems.Weapons;
using Game.UI.Flows.Tutorial;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.HubMenu;
using Velmora.AdAchievements;
using Velmora.Advertising;
using Velmora.CoreAchievements;
using Velmora.FeatureToggles;
using Velmora.Install;
using Velmora.Modules.AnalyticsSdk;
using Velmora.Modules.AttributionSdk;
using Velmora.Modules.CloudServices;
using Velmora.Modules.Prefabs;
using Velmora.Modules.SocialSdk;
using Velmora.Notifications;
using Velmora.Purchasing;
using Velmora.Sounds;

namespace Game.UI.Modules;

/// <summary>Everything that the game adds to the framework's own modules.</summary>
public static class GameModules
{
    /// <summary>
    /// A class that others take from the resolver or through a constructor has to be listed here:
    /// TutorialScripts, for one, is what the tutorial runners register with. The host's parts are
    /// passed to some modules directly as well. Without cheats an empty array is spread, which adds
    /// nothing; its type also tells the compiler what the bracketed list beside it is.
    /// </summary>
    public static IReadOnlyList<IScriptableModule> Create(GameHost host, Sdks? sdks, bool hasCheats) =>
    [
        new GameDefModule(host.Assets),
        new GameUserDataModule(host.Data, host.Lifecycle),
        new GameMainModule(),
        new PrefabCacheModule(host.Assets),
        ScriptableModuleFactory.Service(host.Scenes),
        ScriptableModuleFactory.Service(host.Clock),
        ScriptableModuleFactory.Service(host.Physics),
        ScriptableModuleFactory.Service(host.Sounds),
        ScriptableModuleFactory.Service<HeroSights, HeroSights>(),
        ScriptableModuleFactory.Service<LinesOfFire, LinesOfFire>(),
        ScriptableModuleFactory.Service<KillCameraShots, KillCameraShots>(),
        ScriptableModuleFactory.Service<HubPages, HubPages>(),
        ScriptableModuleFactory.Service<CurrencyFlights, CurrencyFlights>(),
        ScriptableModuleFactory.Service<TutorialScripts, TutorialScripts>(),
        new FeatureToggleDummyVariantsProviderModule(),
        ScriptableModuleFactory.Model<CoreAchievementsModel>(),
        new AdAchievementsModule(),
        new SoundEffectModule(host.Sounds, host.Canvas),
        new SoundTrackModule(host.Sounds, host.Scenes),
        new SettingsModule(host),
        new GameSoundsModule(),
        new AutoSaveModule(host.Clock),
        new GameNotificationsModule(host),
        .. sdks != null ? CreateServices(host, sdks) : CreateDummyServices(host),
        .. hasCheats ? [new DebugCheatsModule()] : Array.Empty<IScriptableModule>(),
    ];

    /// <summary>
    /// Advertising, purchasing and the notifications platform have counterparts in
    /// CreateDummyServices, so a module added for one of these needs its twin there. Analytics,
    /// attribution, social and cloud modules have none and are simply absent without SDKs.
    /// </summary>
    static IReadOnlyList<IScriptableModule> CreateServices(GameHost host, Sdks sdks) =>
    [
        new AnalyticsSdkModule(sdks, host.Screen),
        new AttributionSdkModule(sdks),
        new AttributionSdkLevelProgressionAnalyticsAdapterModule(sdks),
        new AnalyticsSdkAdAchievementsAnalyticsModule(sdks),
        new AttributionSdkAdAchievementsAnalyticsModule(sdks, new(RewardedAdHiddedEvent: "rewarded_ad_hidden", CustomRevenueEvent: "ad_revenue")),
        new SocialSdkModule(sdks, host),
        new CloudServicesModule(sdks.Cloud),
        new AdvertisingMediationModule(sdks),
        new StoreBillingPurchasingModule(sdks),
        new GameNotificationsAndroidPlatformModule(sdks),
    ];

    // For runs without the game's services. The game plays the same.
    static IReadOnlyList<IScriptableModule> CreateDummyServices(GameHost host) =>
    [
        new DummyAdvertisingModule(),
        new DummyPurchasingModule(host.Preferences),
        new GameNotificationsDummyPlatformModule(),
    ];
}
