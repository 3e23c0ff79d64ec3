namespace Velmora.UserData;

/// <summary>What damaged files have cost the player.</summary>
public enum SaveLoss
{
    /// <summary>The game is as it was left.</summary>
    None,
    /// <summary>The backup took its place.</summary>
    LatestProgress,
    /// <summary>No copy could be read, so a new game begins.</summary>
    Everything,
}
