using Engine.Hosting;
using Velmora.Diagnostics;

namespace Velmora;

/// <summary>The framework's own reports, straight to the analytics SDK. Without one they are dropped.</summary>
public static class CoreAnalytics
{
    /// <summary>Who receives the reports; none by default.</summary>
    public static IAnalyticsSdk? Sdk { get; set; }

    /// <summary>Reports an event whose parameters are a JSON text. Whatever the SDK does, the game goes on.</summary>
    public static void ReportEvent(string name, string json)
    {
        try
        {
            if (Sdk is { IsActivated: true } sdk)
                sdk.ReportEvent(name, json);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The event '{name}' was not reported");
        }
    }

    /// <summary>Reports an event with its parameters.</summary>
    public static void ReportEvent(string name, IReadOnlyDictionary<string, object?> data)
    {
        if (Sdk != null)
            ReportEvent(name, JsonText.Write(data));
    }
}
