namespace Engine.Canvas;

/// <summary>Room to leave free along the four sides.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    /// <summary>The same room on every side.</summary>
    public Edges(float all) : this(all, all, all, all) { }

    /// <summary>Left and right together.</summary>
    public float Horizontal => Left + Right;

    /// <summary>Top and bottom together.</summary>
    public float Vertical => Top + Bottom;
}
