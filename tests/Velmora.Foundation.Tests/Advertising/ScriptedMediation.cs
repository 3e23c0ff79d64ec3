/*
 * Stands in for an ad SDK and takes its caller through success, failure and delay. The scripts are
 * set first; Load and Show then note the call and hand their script to Play, which turns its words
 * into calls of Report. Report also fills the set of ready units that IsReady answers from, and
 * Show takes a unit out of it again.
 */
using Engine.Tasks;
using Velmora.Advertising;

namespace Velmora.Foundation.Tests.Advertising;

/// <summary>Does with every advertisement what the scripts say, like "Displayed RewardReceived Hidden". A number is a pause in frames, and after "throw" the call fails. It reports on threads of its own.</summary>
sealed class ScriptedMediation : IMediationSdk
{
    readonly HashSet<(AdType Type, string Unit)> ready = [];

    public event Action<AdReport>? Reported;

    public string OnInitialize { get; set; } = "Ready";

    public string OnIsReady { get; set; } = "";

    public string OnLoad { get; set; } = "Loaded";

    public string OnShow { get; set; } = "Displayed RewardReceived Hidden RevenuePaid";

    public bool IsInitialized { get; private set; }

    /// <summary>What the game asked for, without the questions whether something is ready.</summary>
    public List<string> Calls { get; } = [];

    public void Initialize(string key, bool hasConsent, bool doNotSell)
    {
        Calls.Add($"Initialize {key} consent={hasConsent} do-not-sell={doNotSell}");
        ThrowIf(OnInitialize);
        IsInitialized = OnInitialize == "Ready";
    }

    public bool IsReady(AdType type, string unit)
    {
        ThrowIf(OnIsReady);
        return ready.Contains((type, unit));
    }

    public void Load(AdType type, string unit)
    {
        Calls.Add($"Load {unit}");
        Play(OnLoad, type, unit, "");
    }

    public void Show(AdType type, string unit, string placement)
    {
        Calls.Add($"Show {unit}");
        ready.Remove((type, unit));
        Play(OnShow, type, unit, placement);
    }

    public void ShowDebugger() => Calls.Add(nameof(ShowDebugger));

    public void Report(AdReportKind kind, AdType type, string unit = "unit", string placement = "")
    {
        // The unit is marked ready before the event goes out, so a handler that asks IsReady at
        // once gets true.
        if (kind == AdReportKind.Loaded)
            ready.Add((type, unit));
        var ad = new RevenuePaidEvent(unit, "video", "net", "slot", placement, "creative", Revenue: 0.25);
        var thread = new Thread(() => Reported?.Invoke(new AdReport(kind, type, ad, kind == AdReportKind.DisplayFailed ? "no video" : null)));
        thread.Start();
        // Joining lets Report return only after the handlers have run, which keeps the reports in
        // script order although they arrive on another thread. A handler that waited for the
        // calling thread would hang here.
        thread.Join();
    }

    static void ThrowIf(string script)
    {
        if (script.EndsWith("throw"))
            throw new InvalidOperationException("Out of order");
    }

    void Play(string script, AdType type, string unit, string placement)
    {
        // Steps before the first pause run ahead of ThrowIf, later ones after it: "Displayed
        // throw" reports and then throws, "2 Displayed throw" throws and reports two frames later.
        PlaySteps().Forget();
        ThrowIf(script);

        async Task PlaySteps()
        {
            foreach (var step in script.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (int.TryParse(step, out var frames))
                    await Wait.Frames(frames);
                else if (step != "throw")
                    Report(Enum.Parse<AdReportKind>(step), type, unit, placement);
        }
    }
}
