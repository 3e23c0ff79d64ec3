using Velmora.Install;

namespace Velmora.Analytics;

/// <summary>Hands every event to one more service, once the SDK is ready that registers the marker.</summary>
public abstract class AnalyticsAdapterModule<TMarker>(IAnalyticsAdapter adapter) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await resolver.Get<TMarker>();
        (await resolver.Get<IAnalyticsRegistration>()).RegisterAdapter(adapter);
    }
}
