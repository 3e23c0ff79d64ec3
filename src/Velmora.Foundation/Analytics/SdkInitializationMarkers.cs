namespace Velmora;

/// <summary>What a module registers when the SDK that it starts is ready; a module that needs the SDK asks for its marker first.</summary>
public static class SdkInitializationMarkers
{
    /// <summary>The analytics SDK is ready.</summary>
    public sealed record AnalyticsSdk;

    /// <summary>The attribution SDK is ready.</summary>
    public sealed record AttributionSdk;

    /// <summary>Nothing in this game uses it. The cloud SDK is ready.</summary>
    public sealed record CloudSdk;
}
