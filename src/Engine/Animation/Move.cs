namespace Engine.Animation;

/// <summary>Something a body does or the way it holds itself: poses at times from 0 to 1, and when they count.</summary>
sealed class Move
{
    /// <summary>How much the move counts; without a condition it always does.</summary>
    public MoveCondition? When { get; init; }

    /// <summary>Starts the move each time the condition comes true. Without one the move goes on while it counts.</summary>
    public MoveCondition? Start { get; init; }

    /// <summary>How often the move fits into a second, multiplied with a parameter if there is one.</summary>
    public float Rate { get; init; } = 1;

    public int RateParameter { get; init; } = -1;

    public bool IsRepeated { get; init; }

    /// <summary>Whether the move comes on top of all others instead of taking their place.</summary>
    public bool IsAdded { get; init; }

    /// <summary>Seconds in which the move comes.</summary>
    public float Ease { get; init; }

    /// <summary>Seconds in which the move goes.</summary>
    public float EaseOut { get; init; }

    public int Layer { get; init; } = -1;

    public List<MoveTrack> Tracks { get; } = [];

    public List<(float Time, string Name)> Events { get; } = [];
}
