namespace Velmora.Scripts;

/// <summary>What a finger does.</summary>
public enum FingerState
{
    /// <summary>It is not on the screen, or on the interface.</summary>
    None,

    /// <summary>It came down.</summary>
    Down,

    /// <summary>It is still there.</summary>
    Pressed,

    /// <summary>It left.</summary>
    Up,
}
