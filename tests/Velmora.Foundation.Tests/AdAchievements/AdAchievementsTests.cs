using Velmora.AdAchievements;
using Velmora.Advertising;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.UserStats;

namespace Velmora.Foundation.Tests.AdAchievements;

public sealed class AdAchievementsTests : IDisposable
{
    const string Week = "time_from_start: 604800";

    TestApplication app = null!;
    ReportedEvents events = null!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_milestone_is_reported_once_also_after_a_restart()
    {
        Start("Impressions", $"impressions: 2\n{Week}");
        Watch(0);
        Assert.Empty(events.Take());
        Watch(0);
        Assert.Equal(["impressionAchivements Ad Impressions=> 7"], events.Take());
        Watch(0);

        app.StartAgain(new AdAchievementsModule());
        Begin();
        Watch(0);
        Assert.Equal(4, app.Game.Stats.AdImpressionCount.Value);
        Assert.Empty(events.Take());
    }

    // Two advertisements for half a dollar, five minutes of play, an hour after the first start.
    [Theory]
    [InlineData("Impressions", $"impressions: 2\n{Week}", "Ad Impressions=> 7")]
    [InlineData("ImpressionsFirstDay", "impressions: 2\ntime_from_start: 3700", "Ad Impressions 1st day=> 7")]
    [InlineData("ImpressionsFirstDay", "impressions: 2\ntime_from_start: 3500", null)]
    [InlineData("Impressions", "impressions: 2\ntime_from_start: 0", null)]
    [InlineData("Impressions", $"impressions: 3\n{Week}", null)]
    [InlineData("Revenue", $"revenue: 0.5\n{Week}", "Ad Revenue=> 7$")]
    [InlineData("RevenueFirstDay", $"revenue: 0.5\n{Week}", "Ad Revenue 1st day=> 7$")]
    [InlineData("Revenue", $"revenue: 0.6\n{Week}", null)]
    [InlineData("Ecpm", $"impressions: 1\necpm: 250\n{Week}", "eCPM=> 7$")]
    [InlineData("Ecpm", $"impressions: 1\necpm: 251\n{Week}", null)]
    [InlineData("Playtime", $"play_time: 5\n{Week}", "Play Time=> 7")]
    [InlineData("PlaytimeFirstDay", $"play_time: 5\n{Week}", "Play Time 1st day=> 7")]
    [InlineData("Playtime", $"play_time: 6\n{Week}", null)]
    public void All_conditions_must_hold(string type, string conditions, string? report)
    {
        Start(type, conditions);
        app.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.HoursOffset, 1));
        app.Execute(new AddPlayTimeMinutesCommand(5));
        Watch(0.25);
        Watch(0.25);
        Assert.Equal(report == null ? [] : [$"impressionAchivements {report}"], events.Take().Where(static name => name != "playTime playTime=5"));
    }

    [Fact]
    public void What_an_advertisement_earned_is_reported_with_the_sum_of_all()
    {
        Start("Revenue", "time_from_start: 0");
        Pay(0.5);
        app.Host.Frame();
        Assert.Equal(Reports("IcrementRevenue=0.5 userRewardedImpressions=0 userRewardedAdRevenue=0 userRewardedECPM=0 totalECPM=0"), events.Take());

        Watch(0.25);
        Pay(0.125);
        Watch(0.125);
        Assert.Equal(Reports("IcrementRevenue=0.125 userRewardedImpressions=2 userRewardedAdRevenue=0.375 userRewardedECPM=187.5 totalECPM=187.5"), events.Take());

        static string[] Reports(string numbers) => ["adRevenue", "adProfile", $"User Local Impression Data Is Active Subscription=False {numbers}"];
    }

    void Start(string type, string conditions)
    {
        app = new(("Configs/main/ad_achievements.txt", $"---\nkey: \"milestone\"\nachievement_type: \"{type}\"\nparameter_value: \"7\"\n{conditions}"));
        app.Start(new AdAchievementsModule());
        Begin();
    }

    void Begin()
    {
        app.Execute(new InitialConfigureAdAchievementsCommand());
        app.Host.Frame();
        events = new ReportedEvents(app);
        events.Take();
    }

    void Pay(double revenue) =>
        app.Host.World.Events<RevenuePaidEvent>().NextFrame(new("unit", "REWARDED", "net", "net_place", "WinScreen", "film", revenue));

    // It is counted in the next frame, and the milestones see that in the one after it.
    void Watch(double revenue)
    {
        app.Host.World.Events<AdImpressionEvent>().NextFrame(new(AdType.Rewarded, "net", "WinScreen", "unit", revenue));
        app.Host.Frame();
        app.Host.Frame();
    }
}
