/*
 * Follows what reaches the analytics and attribution SDKs while a game runs, with test doubles
 * that write down each call. Start puts both into the Sdks of the application and starts it with
 * the modules that use them. A test then sends events, logs errors or tells an attribution, lets a
 * frame pass where the report needs one, and compares the lists. Tests that count reports clear
 * the list after Start, because activation itself leaves many.
 */
using Engine.Hosting;
using Engine.Scenes;
using Velmora.Analytics;
using Velmora.LevelProgression;
using Velmora.Modules.AnalyticsSdk;
using Velmora.Modules.AttributionSdk;
using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Services;

/// <summary>What the outside services hear of a running game.</summary>
public sealed class AnalyticsSdkTests : IDisposable
{
    readonly TestApplication app = new();
    /// <summary>
    /// Not activated yet, so the module has to do it and the first report is the activation.
    /// </summary>
    readonly TestSdk analytics = new() { IsActivated = false };
    readonly TestAttributionSdk attribution = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Reports_begin_when_the_sdk_is_activated_and_end_with_the_game()
    {
        // Sent before there is a game: it must not throw, and it must not come ahead of the
        // activation.
        CoreAnalytics.ReportEvent("route", "{}");
        Start();
        Assert.StartsWith("Activate  False", analytics.Reports[0]);
        Assert.Equal(14, analytics.Reports.Count(static report => report.StartsWith("PutErrorEnvironment")));
        app.Execute(new EarnTwiceCommand(1));
        Assert.Equal("""command {"command": "EarnTwiceCommand"}""", analytics.Reports[^1]);
        app.StartAgain();
        // The new game gets no analytics module, so an SDK found here would be left over from the
        // game that ended.
        Assert.Null(CoreAnalytics.Sdk);
    }

    /// <summary>
    /// The expected texts are only the beginnings of the reports. Revenue is in millionths of the
    /// currency: 0.99 becomes 990000 and 1.005 becomes 1005000, and a purchase without a price
    /// counts as 0. The store decides what follows the product: the JSON data and signature, or the
    /// payload and transaction.
    /// </summary>
    public static TheoryData<IAnalyticsEvent, string[]> Events => new()
    {
        { new AnalyticsUntypedEvent("hub_entered", new()), ["hub_entered"] },
        { new AnalyticsUntypedEvent("hub_entered", new AnalyticsArgCollection().Add("first", true)), ["""hub_entered { "first": "yes" }"""] },
        { new PurchaseAnalyticsEvent { StoreProductId = "gems_1", IsoCurrencyCode = "USD", LocalizedPrice = 0.99m }, ["purchase", "ReportRevenue 990000 USD gems_1", "SendEventsBuffer"] },
        {
            new GooglePlayPurchaseAnalyticsEvent { StoreProductId = "gems_1", IsoCurrencyCode = "EUR", LocalizedPrice = 1.005m, GoogleJsonData = "{}", GoogleSignature = "sign", TransactionID = "7" },
            ["purchase", "ReportRevenue 1005000 EUR gems_1 {} sign", "SendEventsBuffer"]
        },
        {
            new AppStorePurchaseAnalyticsEvent { StoreProductId = "gems_1", IsoCurrencyCode = "USD", Payload = "paid", TransactionID = "7" },
            ["purchase", "ReportRevenue 0 USD gems_1 paid 7", "SendEventsBuffer"]
        },
    };

    [Theory]
    [MemberData(nameof(Events))]
    public void An_event_arrives_with_its_details_and_a_payment_also_as_revenue(IAnalyticsEvent evt, string[] expected)
    {
        Start();
        analytics.Reports.Clear();
        app.Get<IAnalytics>().Send(evt);
        app.Host.Frame();
        // Zip stops at the shorter list, so without this check a missing or additional report
        // would go unnoticed.
        Assert.Equal(expected.Length, analytics.Reports.Count);
        Assert.All(expected.Zip(analytics.Reports), static pair => Assert.StartsWith(pair.First, pair.Second));
    }

    [Fact]
    public void Only_plain_errors_are_reported_and_one_that_fails_disturbs_nobody()
    {
        Start();
        analytics.Reports.Clear();
        // The reporter hears only what is logged from here on, so it has to be in the scene before
        // the first message.
        new SceneObject("Services", app.Host.Scenes.Root).Add<AnalyticsSdkErrorReporter>();
        Log.Warning("It smells");
        Log.Exception(new IOException(), "It burns");
        Log.Error("It is broken");
        Log.Error("[Authentication] Who are you?");
        // This message has the same tag as the one before, which is reported. It is logged from
        // inside a class called CloudSdk, and it is left out.
        CloudSdk.SignIn();
        var worker = new Thread(static () => Log.Error("It is broken elsewhere"));
        worker.Start();
        // The thread has ended before the frame begins, so its error is sure to be logged by then
        // and to come last.
        worker.Join();
        app.Host.Frame();
        Assert.Equal(["ReportError It is broken", "ReportError [Authentication] Who are you?", "ReportError It is broken elsewhere"], analytics.Reports);
    }

    [Fact]
    public void The_first_news_of_where_the_player_came_from_is_passed_on()
    {
        Start();
        Assert.DoesNotContain("ReportExternalAttribution", string.Join(' ', analytics.Reports));
        // Null is no news and doesn't use up the first turn: Newspaper is still passed on, and
        // Television after it is not.
        attribution.Tell(null);
        attribution.Tell(new Attribution { Network = "Newspaper" });
        attribution.Tell(new Attribution { Network = "Television" });
        app.Host.Frame();
        // One attribution makes two reports: an event with its details, then the attribution
        // itself.
        Assert.Contains("\"costAmount\": 0, \"costCurrency\": null, \"network\": \"Newspaper\"", analytics.Reports[^2]);
        Assert.Equal("ReportExternalAttribution Newspaper", analytics.Reports[^1]);
    }

    [Fact]
    public void A_milestone_goes_by_the_name_that_the_attribution_sdk_has_for_it()
    {
        Start();
        // The event carries a name for each SDK, and the adapter takes the one under
        // "AttributionSdk". The second event has no such name, so nothing is sent for it.
        var names = new Dictionary<string, string> { ["CloudSdk"] = "cloudy", ["AttributionSdk"] = "abc123" };
        app.Get<IAnalytics>().Send(new LevelProgressionEvent("campaign_1", names, new()));
        app.Get<IAnalytics>().Send(new LevelProgressionEvent("campaign_2", new Dictionary<string, string>(), new()));
        app.Host.Frame();
        Assert.Equal(["abc123"], attribution.Events);
    }

    static class CloudSdk
    {
        public static void SignIn() => Log.Error("[Authentication] Nobody is signed in");
    }

    void Start()
    {
        // The application needs the Sdks before it starts, since Start hands them to the core
        // modules. The modules below get the same ones.
        var sdks = app.Sdks = Sdks.Local(app.Host) with { Analytics = analytics, Attribution = attribution };
        app.Start(new AnalyticsSdkModule(sdks, app.Screen), new AttributionSdkModule(sdks), new AttributionSdkLevelProgressionAnalyticsAdapterModule(sdks));
    }
}
