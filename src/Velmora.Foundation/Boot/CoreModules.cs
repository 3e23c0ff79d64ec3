using Engine.Hosting;
using Engine.Reactive;
using Velmora.Cheats;
using Velmora.ExpressionParser;
using Velmora.FeatureToggles;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Modules.Analytics;
using Velmora.Modules.Boosts;
using Velmora.Modules.Ecs;
using Velmora.Modules.FrameRate;
using Velmora.Modules.Time;
using Velmora.Modules.UiDynamic;
using Velmora.Modules.UserTracking;
using Velmora.UserStats;

namespace Velmora.Boot;

/// <summary>The framework's own modules, which every game has.</summary>
public static class CoreModules
{
    /// <summary>Makes them for one start, in the order in which they install if none needs another.</summary>
    public static IReadOnlyList<IScriptableModule> Create(
        GameHost host, Lifetime lifetime, SystemsGroupRegistration registration, DebugConsole console, string gameVersion = "", Sdks? sdks = null) =>
    [
        ScriptableModuleFactory.Service(lifetime),
        ScriptableModuleFactory.Service(host),
        ScriptableModuleFactory.Service(host.Screen),
        ScriptableModuleFactory.Service<AppSharedFormulaContext, AppSharedFormulaContext>(),
        ScriptableModuleFactory.Service<AppSharedNumberFormulaContext, AppSharedNumberFormulaContext>(),
        new UserTrackingModule(sdks),
        new EcsWorldModule(host.World, registration),
        new UiDynamicContextModule(),
        new AnalyticsModule(),
        new DebugLogAnalyticsModule(),
        new GamePropertiesModule(),
        new FeaturesModule(host.Preferences),
        new PlaytimeModule(),
        new DebugConsoleModule(console),
        new FrameRateJitterModule(),
        new BoostsModule(),
        new TimeModule(host.Clock),
        new UserStatsModule(gameVersion),
    ];
}
