namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. What a <see cref="FingerInput"/> says of the finger.</summary>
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
