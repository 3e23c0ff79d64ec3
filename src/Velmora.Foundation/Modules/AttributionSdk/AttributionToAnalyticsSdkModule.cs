/*
 * Joins two things that may happen in either order: the attribution arrives, and both SDKs become
 * ready. PreInstall subscribes early and keeps the answer in a Completion, Install waits for the
 * two markers, and ForwardAttribution then awaits the answer and hands it to the analytics SDK.
 */
using Engine.Hosting;
using Engine.Tasks;
using Velmora.Install;

namespace Velmora.Modules.AttributionSdk;

/// <summary>Tells the analytics SDK where the player came from, as soon as the attribution SDK knows.</summary>
sealed class AttributionToAnalyticsSdkModule(Sdks sdks) : IScriptableModule, IScriptableModuleWithPriority
{
    // The first answer counts, later ones are ignored.
    readonly Completion<Attribution> attributionTcs = new();

    public string Name => "AttributionSdk.AnalyticsSdkIntegration";

    public int Priority => -200;

    public void Setup(ModuleSetup module) { }

    public void PreInstall()
    {
        // Taken outside the callback, because the callback may run on a thread with another
        // context or none. PreInstall must therefore be called where a context is set.
        var mainThread = SynchronizationContext.Current!;
        Sdks.Try(() => sdks.Attribution.AttributionChanged += attribution =>
        {
            // A null answer is dropped before TrySet, so it can't use up the one answer that
            // counts.
            if (attribution != null)
                mainThread.Run(() => attributionTcs.TrySet(attribution));
        });
    }

    public async Task Install(Resolver resolver)
    {
        // Both checks come before the awaits, so a missing provider ends in a warning and not in a
        // request that nobody answers.
        if (!resolver.HasProviderFor(typeof(SdkInitializationMarkers.AnalyticsSdk)))
        {
            Log.Warning($"{Name} installation skipped: AnalyticsSdkModule does not exist");
            return;
        }
        if (!resolver.HasProviderFor(typeof(SdkInitializationMarkers.AttributionSdk)))
        {
            Log.Warning($"{Name} installation skipped: AttributionSdkModule does not exist");
            return;
        }
        await resolver.Get<SdkInitializationMarkers.AnalyticsSdk>();
        await resolver.Get<SdkInitializationMarkers.AttributionSdk>();
        // Not awaited, since the attribution may come late or not at all, and the installation
        // would wait with it.
        ForwardAttribution().Forget();
    }

    async Task ForwardAttribution()
    {
        var attribution = await attributionTcs;
        CoreAnalytics.ReportEvent("AttributionSdk AttributionChangedDelegate", attribution.ToDictionary());
        sdks.Analytics.ReportExternalAttribution(attribution);
        Log.Info("AnalyticsSdk.ReportExternalAttribution");
    }
}
