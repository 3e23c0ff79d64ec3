/*
 * Activates the SDK, puts it into the static CoreAnalytics.Sdk, where AnalyticsSdkErrorReporter
 * looks for it, and registers the adapter that receives the events. Then it registers the marker
 * that AttributionToAnalyticsSdkModule, brought along as a sub-module, waits for.
 */
using Engine.Hosting;
using Engine.Reactive;
using Velmora.Analytics;
using Velmora.Install;
using Velmora.Modules.AttributionSdk;

namespace Velmora.Modules.AnalyticsSdk;

/// <summary>Starts the analytics SDK and hands it every event of the game.</summary>
public sealed class AnalyticsSdkModule(Sdks sdks, IGameScreen screen) : ScriptableModule, IScriptableModuleWithPriority, ISubModuleProvider
{
    /// <summary>The SDK's key for this game.</summary>
    public string ApiKey { get; init; } = "";

    /// <summary>What the SDK hears beside the events.</summary>
    public AnalyticsSdkConfiguration Configuration { get; init; } = new(NeedToSendPurchases: true);

    /// <inheritdoc/>
    public int Priority => -110;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<SdkInitializationMarkers.AnalyticsSdk>();

    /// <inheritdoc/>
    public IReadOnlyList<IScriptableModule> BuildSubModules() => [new AttributionToAnalyticsSdkModule(sdks)];

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        var registration = await resolver.Get<IAnalyticsRegistration>();
        var lifetime = await resolver.Get<Lifetime>();
        var sdk = sdks.Analytics;
        // The result decides only about the log line. The adapter and the marker are registered
        // after a false too, so whoever awaits the marker is not left waiting.
        if (Sdks.Try(() => sdk.Activate(ApiKey, autoRevenue: false)))
            Log.Info("AnalyticsSdk.Activate");
        // Ties the static reference to the lifetime. While it is null, AnalyticsSdkErrorReporter
        // drops the errors it hears.
        lifetime.Bracket(() => CoreAnalytics.Sdk = sdk, static () => CoreAnalytics.Sdk = null);
        registration.RegisterAdapter(new AnalyticsSdkAdapter(sdk, Configuration));
        // Comes after the adapter, so code that awaited the marker can count on the adapter being
        // registered.
        resolver.Register<SdkInitializationMarkers.AnalyticsSdk>().To(new());
        Sdks.Try(() =>
        {
            foreach (var (name, value) in DeviceFacts.Collect(screen))
                sdk.PutErrorEnvironment(name, value);
        });
    }
}
