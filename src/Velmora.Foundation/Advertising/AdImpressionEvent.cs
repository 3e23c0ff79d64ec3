namespace Velmora.Advertising;

/// <summary>An advertisement was shown and paid for. It can be read in the next frame.</summary>
public readonly record struct AdImpressionEvent(AdType Type, string AdNetwork, string Placement, string AdUnit, double Revenue);

/// <summary>The kinds of advertisements.</summary>
public enum AdType
{
    /// <summary>The player is rewarded for watching it.</summary>
    Rewarded,

    /// <summary>It interrupts the game.</summary>
    Interstitial,

    /// <summary>It is shown when the game is opened.</summary>
    AppOpen,
}
