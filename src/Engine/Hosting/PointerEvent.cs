namespace Engine.Hosting;

/// <summary>One thing that the player's finger or mouse did. Positions are pixels from the lower left corner of the screen.</summary>
public readonly record struct PointerEvent(PointerAction Action, Vector2 Position, float Lines = 0);

/// <summary>What a pointer did.</summary>
public enum PointerAction
{
    /// <summary>The finger touched the screen.</summary>
    Press,

    /// <summary>The finger moved; with a mouse also while nothing is pressed.</summary>
    Move,

    /// <summary>The finger left the screen.</summary>
    Release,

    /// <summary>The wheel turned by a number of lines; away from the player is positive.</summary>
    Scroll,
}
