namespace Velmora.Advertising;

/// <summary>Chooses the unit that the next advertisement comes from.</summary>
public interface IMediationAdUnitOverride
{
    /// <summary>The unit, or nothing for the usual one.</summary>
    string? AdUnit { get; }

    /// <summary>An advertisement was shown, or should have been.</summary>
    void OnAdClosed();
}
