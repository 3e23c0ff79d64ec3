/*
 * Follows analytics events from Send to the registered adapters. Events sent by a worker thread
 * wait for a frame of the host, while Flush delivers without one. The nested Service is the
 * receiving end: it keeps each event as its name and its arguments in JSON, or throws if IsDown is
 * set. Errors on the way are logged, so tests compare both the received events and the log.
 */
using System.Text.Json;
using Velmora.Analytics;

namespace Velmora.Foundation.Tests.Modules;

public sealed class AnalyticsTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();
    readonly Service service = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Events_of_any_thread_reach_every_service_in_a_coming_frame_whatever_fails_beside_them()
    {
        var registration = app.Get<IAnalyticsRegistration>();
        registration.RegisterGlobalArgument(() => new AnalyticsArg("playtime", 12));
        registration.RegisterGlobalArgument(() => throw new InvalidOperationException("No clock"));
        registration.RegisterAdapter(new Service { IsDown = true });
        registration.RegisterAdapter(service);

        var worker = new Thread(() =>
        {
            app.Get<IAnalytics>().Send("hub_entered");
            app.Get<IAnalytics>().Send("hero_hired", new AnalyticsArg("hero", "vera"));
        });
        worker.Start();
        // Both events have been sent once Join returns, so the empty list shows that sending alone
        // delivers nothing.
        worker.Join();
        Assert.Empty(service.Events);

        app.Host.Frame();
        Assert.Equal(["""hub_entered {"playtime":12}""", """hero_hired {"hero":"vera","playtime":12}"""], service.Events);
        // Two events each meet two faults, the global argument that throws and the adapter that is
        // down, which makes 4 errors.
        Assert.Equal(4, app.Errors.Count());
        Assert.Contains(app.Lines, line => line.Message == "Analytics: hero_hired\n - hero = vera\n - playtime = 12");
    }

    [Fact]
    public void Details_within_details_become_maps_under_their_values()
    {
        app.Get<IAnalyticsRegistration>().RegisterAdapter(service);
        // A value with details becomes the key of a map. A single detail gives just its value, so
        // the names type and message vanish; two details keep their names, as under hub, where
        // true turns into yes. Of the two outer tries the later one counts, and the repetition is
        // reported.
        app.Get<IAnalytics>().Send(
            "loaded",
            new AnalyticsArg("status", "exception") { new AnalyticsArg("type", "IOException") { new AnalyticsArg("message", "Disk full") } },
            new AnalyticsArg("scene", "hub") { new AnalyticsArg("first", true), new AnalyticsArg("tries", 2) },
            new AnalyticsArg("tries", 1),
            new AnalyticsArg("tries", 2));
        app.Get<IAnalytics>().Flush();

        Assert.Equal(
            """loaded {"status":{"exception":{"IOException":"Disk full"}},"scene":{"hub":{"first":"yes","tries":2}},"tries":2}""",
            Assert.Single(service.Events));
        Assert.Equal("Analytics: Duplicate arg tries for loaded", Assert.Single(app.Errors));
    }

    [Fact]
    public void An_event_that_nobody_could_read_is_refused_where_it_is_sent()
    {
        app.Get<IAnalyticsRegistration>().RegisterAdapter(service);

        // Null arguments throw at the call, whereas the empty name below is only logged. Neither
        // event may reach the adapter.
        Assert.Throws<ArgumentException>(() => app.Get<IAnalytics>().Send(new AnalyticsUntypedEvent("hub_entered", null!)));
        app.Get<IAnalytics>().Send("");

        app.Host.Frame();
        Assert.Empty(service.Events);
        Assert.Equal("BakedAnalyticsEvent.Name is null or empty", Assert.Single(app.Errors));
    }

    sealed class Service : IAnalyticsAdapter
    {
        public List<string> Events { get; } = [];

        public bool IsDown { get; init; }

        public string Name => "Test";

        /// <summary>
        /// The throw comes before Add is called, so a service that is down records nothing.
        /// </summary>
        public void Send(BakedAnalyticsEvent evt) =>
            Events.Add(IsDown ? throw new InvalidOperationException("Out of order") : $"{evt.Name} {JsonSerializer.Serialize(evt.ToAnalyticsSdkDictionary())}");

        public void Flush() { }
    }
}
