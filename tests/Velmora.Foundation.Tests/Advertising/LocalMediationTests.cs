using Velmora.Advertising;
using Velmora.Foundation.Tests.Screens;

namespace Velmora.Foundation.Tests.Advertising;

public sealed class LocalMediationTests : IDisposable
{
    readonly TestInterface ui = new(
        static host => [new AdvertisingMediationModule(Sdks.Local(host))],
        [.. new[] { "ui/Advertisement.xml", "ui/Parts/Poster.xml", "ui/Parts/Page.xml", "art/Portraits.xml", "art/Effects.xml" }.Select(TestInterface.FromGame)]);

    public LocalMediationTests() => ui.Wait(0.1);

    IAdvertising Advertising => ui.App.Get<IAdvertising>();

    public void Dispose() => ui.Dispose();

    [Theory]
    [InlineData(5.5, "close", true)]
    [InlineData(5.5, "back", true)]
    [InlineData(4, "close", false)]
    [InlineData(4, "back", false)]
    public async Task An_advertisement_counts_when_it_was_seen_to_its_end_also_while_play_is_paused(double seconds, string way, bool isWatched)
    {
        ui.App.Host.Clock.IsPaused = true;
        var shown = Advertising.ShowRewarded("WinScreen");
        ui.Wait(seconds);
        Assert.False(shown.IsCompleted);

        if (way == "back")
            App.Current.GetNavigator(AppNavigatorType.System).HandleBack();
        else
            ui.Tap(way);
        ui.Wait(0.5);
        Assert.True(shown.IsCompleted);
        Assert.Equal(isWatched, await shown is AdResult.AdCompleted);
        Assert.Empty(ui.Texts);
        Assert.True(Advertising.IsRewardedAvailable);
    }

    [Fact]
    public void Half_a_second_after_the_click_that_asked_for_it_an_advertisement_cannot_be_skipped_yet()
    {
        _ = Advertising.ShowRewarded("WinScreen");
        ui.Wait(0.5);
        Assert.NotEmpty(ui.Texts);
        Assert.Null(ui.App.Host.FindOnScreen("close"));
        ui.Wait(1);
        ui.Tap("close");
        ui.Wait(0.5);
        Assert.Empty(ui.Texts);
    }
}
