namespace Velmora.Scripts;

/// <summary>What a finger does.</summary>
public enum FingerState
{
    /// <summary>The finger is not on the screen, or it is on the interface.</summary>
    None,

    /// <summary>The finger came down.</summary>
    Down,

    /// <summary>The finger is still there.</summary>
    Pressed,

    /// <summary>The finger left.</summary>
    Up,
}
