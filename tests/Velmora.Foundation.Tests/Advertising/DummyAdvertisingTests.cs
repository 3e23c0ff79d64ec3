using Velmora.Advertising;
using Velmora.Foundation.Tests.Screens;
using Velmora.Modules.UserTracking;

namespace Velmora.Foundation.Tests.Advertising;

public sealed class DummyAdvertisingTests : IDisposable
{
    readonly TestInterface ui = new(
        static _ => [new DummyAdvertisingModule(), new UserTrackingModule()],
        [.. new[] { "ui/Advertisement.xml", "ui/Parts/Poster.xml", "ui/Parts/Page.xml", "art/Portraits.xml", "art/Effects.xml" }.Select(TestInterface.FromGame)]);

    public void Dispose() => ui.Dispose();

    [Theory]
    [InlineData(5.5, "close", true)]
    [InlineData(5.5, "back", true)]
    [InlineData(4, "close", false)]
    [InlineData(4, "back", false)]
    public async Task An_advertisement_counts_when_it_was_seen_to_its_end_also_while_play_is_paused(double seconds, string way, bool isWatched)
    {
        ui.App.Host.Clock.IsPaused = true;
        var shown = ui.App.Get<IAdvertising>().ShowRewarded("WinScreen");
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
    }
}
