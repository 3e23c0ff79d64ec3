using Velmora.Advertising;

namespace Velmora.Foundation.Tests.Advertising;

public sealed class DummyAdvertisingTests
{
    [Fact]
    public async Task Every_advertisement_counts_as_watched_at_once()
    {
        using var app = new TestApplication().Start(new DummyAdvertisingModule());
        var advertising = app.Get<IAdvertising>();
        Assert.True(advertising.IsRewardedAvailable);
        var shown = advertising.ShowRewarded("WinScreen");
        Assert.True(shown.IsCompleted);
        Assert.Equal(AdResult.Completed("dummy", "dummy_ad_unit"), await shown);
        app.Host.Frame();
        Assert.Equal([new(AdType.Rewarded, "dummy", "dummy", "dummy", 0.1)], app.Host.World.Events<AdImpressionEvent>().Current.ToArray());
    }
}
