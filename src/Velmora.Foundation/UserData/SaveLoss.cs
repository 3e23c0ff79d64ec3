namespace Velmora.UserData;

/// <summary>What damaged files have cost the player.</summary>
public enum SaveLoss
{
    /// <summary>The game is as it was left.</summary>
    None,
    /// <summary>No copy is whole. The first that could be read was taken, so there may be faults in it.</summary>
    Parts,
    /// <summary>The backup took its place.</summary>
    LatestProgress,
    /// <summary>No copy could be read, so a new game begins.</summary>
    Everything,
}
