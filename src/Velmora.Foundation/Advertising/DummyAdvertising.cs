using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Routes;
using Velmora.UI.Routes;

namespace Velmora.Advertising;

/// <summary>Shows made-up advertisements, for games without real ones. There is always one to watch.</summary>
sealed class DummyAdvertising(World world) : IAdvertising
{
    const string Network = "dummy";
    const double Revenue = 0.1;

    // The view file has so many.
    const int Posters = 3;

    const float FadeSeconds = 0.2f;

    public bool IsInterstitialAvailable => true;

    public bool IsRewardedAvailable => true;

    public Task<AdResult> ShowRewarded(string placement) => Show(AdType.Rewarded);

    public Task<AdResult> ShowInterstitial(string placement) => Show(AdType.Interstitial);

    public void CacheRewarded() { }

    public void CacheInterstitial() { }

    async Task<AdResult> Show(AdType type)
    {
        world.Events<AdImpressionEvent>().NextFrame(new AdImpressionEvent(type, Network, Network, Network, Revenue));
        var isWatched = await ShowPoster();
        return isWatched || type != AdType.Rewarded ? AdResult.Completed(Network, "dummy_ad_unit") : AdResult.Canceled(Network);
    }

    static Task<bool> ShowPoster()
    {
        var navigator = App.Current.GetNavigator(AppNavigatorType.System);
        var isWatched = new Atom<bool>(false);
        var close = () => navigator.Pop(isWatched.Value);
        var advertisement = new AdvertisementWidget(RandomUtils.Source.Next(Posters), isWatched, close);
        var settings = new RouteSettings("advertisement", ModalType.Fullscreen);
        var route = new FadeRoute(settings, (_, _, _) => advertisement, FadeSeconds, FadeSeconds) { BackAction = close };
        return navigator.Push(route).WaitForResult<bool>();
    }
}
