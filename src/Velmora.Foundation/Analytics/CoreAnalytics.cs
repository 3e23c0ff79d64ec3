using Velmora.Diagnostics;

namespace Velmora;

/// <summary>The framework's own reports, straight to the analytics SDK. Without one they are dropped.</summary>
public static class CoreAnalytics
{
    /// <summary>Who receives the reports; none by default.</summary>
    public static IAnalyticsSdk? Sdk { get; set; }

    /// <summary>Reports an event whose parameters are a JSON text.</summary>
    public static void ReportEvent(string name, string json)
    {
        if (Sdk is { IsActivated: true } sdk)
            sdk.ReportEvent(name, json);
    }

    /// <summary>Reports an event with its parameters.</summary>
    public static void ReportEvent(string name, IReadOnlyDictionary<string, object?> data)
    {
        if (Sdk is { IsActivated: true })
            ReportEvent(name, JsonText.Write(data));
    }
}
