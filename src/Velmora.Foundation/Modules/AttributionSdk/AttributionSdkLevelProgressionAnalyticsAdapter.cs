/*
 * Picks out the level progression events whose Adapters table has an entry for this SDK, and
 * tracks the token found there. Nothing is buffered here, so Flush has no work.
 */
using Engine.Hosting;
using Velmora.Analytics;
using Velmora.LevelProgression;

namespace Velmora.Modules.AttributionSdk;

/// <summary>Lets the attribution SDK hear of the milestones that have a token of its own.</summary>
public sealed class AttributionSdkLevelProgressionAnalyticsAdapterModule(Sdks sdks)
    : AnalyticsAdapterModule<SdkInitializationMarkers.AttributionSdk>(new AttributionSdkLevelProgressionAnalyticsAdapter(sdks.Attribution));

sealed class AttributionSdkLevelProgressionAnalyticsAdapter(IAttributionSdk sdk) : IAnalyticsAdapter
{
    const string ATTRIBUTION_SDK_NAME = "AttributionSdk";

    public string Name => "LevelProgression.AttributionSdk";

    public void Send(BakedAnalyticsEvent evt)
    {
        // The look-up uses this constant, not Name. A milestone with the entry "AttributionSdk" =
        // "abc" tracks abc; one with entries only for other adapters is passed over silently.
        if (evt.SourceEvent is not LevelProgressionEvent milestone || !milestone.Adapters.TryGetValue(ATTRIBUTION_SDK_NAME, out var token))
            return;
        sdk.TrackEvent(token);
        Log.Info($"[{Name}] {token}");
    }

    public void Flush() { }
}
