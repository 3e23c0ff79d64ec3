using Velmora.Advertising;

namespace Velmora;

/// <summary>Gets advertisements from whoever pays most.</summary>
public interface IMediationSdk
{
    /// <summary>Something happened to an advertisement. The call may come on any thread.</summary>
    event Action<AdReport>? Reported;

    /// <summary>Whether advertisements can be loaded.</summary>
    bool IsInitialized { get; }

    /// <summary>Makes it ready, with what the player has agreed to.</summary>
    void Initialize(string key, bool hasConsent, bool doNotSell);

    /// <summary>Whether an advertisement is loaded.</summary>
    bool IsReady(AdType type, string unit);

    /// <summary>Begins to load an advertisement.</summary>
    void Load(AdType type, string unit);

    /// <summary>Shows the loaded advertisement.</summary>
    void Show(AdType type, string unit, string placement);

    /// <summary>Opens a page for testers.</summary>
    void ShowDebugger();
}

/// <summary>What happened to an advertisement, and the error if there was one.</summary>
public sealed record AdReport(AdReportKind Kind, AdType Type, RevenuePaidEvent Ad, string? Error = null);

/// <summary>What can happen to an advertisement.</summary>
public enum AdReportKind
{
#pragma warning disable CS1591 // the names say it
    Loaded,
    LoadFailed,
    Displayed,
    Clicked,
    DisplayFailed,
    RewardReceived,
    Hidden,
    RevenuePaid,
#pragma warning restore CS1591
}
