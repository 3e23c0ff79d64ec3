using System.Text;
using Engine.Hosting;

namespace Velmora.Analytics.DebugLog;

/// <summary>Writes every event to the log, so that the reports can be followed while playing.</summary>
sealed class DebugLogAnalyticsAdapter : IAnalyticsAdapter
{
    public string Name => "DebugLog";

    public void Send(BakedAnalyticsEvent evt)
    {
        if (!Log.IsInfoEnabled)
            return;
        var text = new StringBuilder($"Analytics: {evt.Name}");
        foreach (var arg in evt.EnumerateArgs())
            text.Append($"\n - {arg.Key} = {arg.Value}");
        Log.Info(text.ToString());
    }

    public void Flush() { }
}
