using Velmora.Analytics;

namespace Velmora.Foundation.Tests;

/// <summary>Everything that is reported while it listens, with its details.</summary>
sealed class ReportedEvents : IAnalyticsAdapter
{
    readonly TestApplication app;
    readonly List<string> events = [];

    public ReportedEvents(TestApplication app)
    {
        this.app = app;
        app.Get<IAnalyticsRegistration>().RegisterAdapter(this);
    }

    public string Name => "Test";

    /// <summary>What was reported since the last time.</summary>
    public string[] Take()
    {
        app.Get<IAnalytics>().Flush();
        string[] taken = [.. events];
        events.Clear();
        return taken;
    }

    public void Send(BakedAnalyticsEvent evt) => events.Add(string.Join(' ', evt.Args.Select(arg => $"{arg.Key}={arg.Value}").Prepend(evt.Name)));

    public void Flush() { }
}
