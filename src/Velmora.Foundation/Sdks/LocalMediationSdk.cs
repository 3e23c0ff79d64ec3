using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets.Routes;
using Velmora.Advertising;
using Velmora.Cheats;
using Velmora.UI.Routes;

namespace Velmora;

/// <summary>Shows made-up advertisements, which earn nothing.</summary>
sealed class LocalMediationSdk(ServiceJournal journal) : IMediationSdk
{
    const string Service = "advertisements";
    const string Network = "local";

    // The view file has this many posters.
    const int Posters = 3;

    const float FadeSeconds = 0.2f;

    readonly HashSet<(AdType Type, string Unit)> loaded = [];
    readonly Atom<bool> failsNextLoad = new(false);
    readonly Atom<bool> failsNextShow = new(false);

    public event Action<AdReport>? Reported;

    public bool IsInitialized { get; private set; }

    public void Initialize(string key, bool hasConsent, bool doNotSell)
    {
        IsInitialized = true;
        journal.Write(Service, nameof(Initialize), new Dictionary<string, object?> { ["has_consent"] = hasConsent, ["do_not_sell"] = doNotSell });
    }

    public bool IsReady(AdType type, string unit) => loaded.Contains((type, unit));

    public void Load(AdType type, string unit)
    {
        journal.Write(Service, nameof(Load), new Dictionary<string, object?> { ["type"] = type, ["unit"] = unit });
        LoadPoster(type, unit).Forget();
    }

    public void Show(AdType type, string unit, string placement)
    {
        journal.Write(Service, nameof(Show), new Dictionary<string, object?> { ["type"] = type, ["unit"] = unit, ["placement"] = placement });
        ShowPoster(type, unit, placement).Forget();
    }

    public void ShowDebugger()
    {
        journal.Write(Service, nameof(ShowDebugger));
        DebugConsoleUI.Show("Advertisements", [BuildSwitch("fail next load", failsNextLoad), BuildSwitch("fail next show", failsNextShow)]);
    }

    async Task LoadPoster(AdType type, string unit)
    {
        await Wait.NextFrame();
        var hasFailed = TakeFailure(failsNextLoad);
        if (!hasFailed)
            loaded.Add((type, unit));
        Report(hasFailed ? AdReportKind.LoadFailed : AdReportKind.Loaded, type, Describe(type, unit));
    }

    async Task ShowPoster(AdType type, string unit, string placement)
    {
        var ad = Describe(type, unit, placement);
        if (TakeFailure(failsNextShow))
        {
            Report(AdReportKind.DisplayFailed, type, ad, "A tester wanted no poster");
            return;
        }
        // There is always another poster, so that no offer goes because another one was taken. Only a tester may want to see how the game waits for one.
        if (failsNextLoad.Value)
            loaded.Remove((type, unit));
        var closed = new Completion();
        var close = () => { closed.TrySet(); };
        var poster = new AdvertisementWidget(RandomUtils.Source.Next(Posters), () => Report(AdReportKind.RewardReceived, type, ad), close);
        var settings = new RouteSettings("advertisement", ModalType.Fullscreen);
        var route = new FadeRoute(settings, (_, _, _) => poster, FadeSeconds, FadeSeconds) { BackAction = close };
        await App.Current.GetNavigator(AppNavigatorType.System).Push(route).PushTask;
        Report(AdReportKind.Displayed, type, ad);
        await closed;
        route.Pop();
        Report(AdReportKind.Hidden, type, ad);
        Report(AdReportKind.RevenuePaid, type, ad);
    }

    void Report(AdReportKind kind, AdType type, RevenuePaidEvent ad, string? error = null) => Reported?.Invoke(new AdReport(kind, type, ad, error));

    static RevenuePaidEvent Describe(AdType type, string unit, string placement = "") =>
        new(unit, type.ToString(), Network, Network, placement, "poster", Revenue: 0);

    static DebugVariable<bool> BuildSwitch(string name, Atom<bool> value) => new(name, () => value.Value, isOn => value.Value = isOn);

    // A failure that a tester has asked for happens once.
    static bool TakeFailure(Atom<bool> isWanted)
    {
        var result = isWanted.Value;
        isWanted.Value = false;
        return result;
    }
}
