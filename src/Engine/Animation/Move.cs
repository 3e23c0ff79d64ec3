namespace Engine.Animation;

/// Something a body does or the way it holds itself: poses at times from 0 to 1, and when they count.
sealed class Move
{
    /// How much the move counts; it always does without one.
    public MoveCondition? When { get; init; }

    /// Starts the move each time it comes true. Without one the move goes on while it counts.
    public MoveCondition? Start { get; init; }

    /// How often the move fits into a second, multiplied with a parameter if there is one.
    public float Rate { get; init; } = 1;

    public int RateParameter { get; init; } = -1;

    public bool IsRepeated { get; init; }

    /// Whether the move comes on top of all others instead of taking their place.
    public bool IsAdded { get; init; }

    /// Seconds in which the move comes and goes.
    public float Ease { get; init; }

    public int Layer { get; init; } = -1;

    public List<MoveTrack> Tracks { get; } = [];

    public List<(float Time, string Name)> Events { get; } = [];
}
