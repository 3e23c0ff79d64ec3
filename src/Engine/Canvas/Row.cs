namespace Engine.Canvas;

/// <summary>Lines its children up from left to right.</summary>
public sealed class Row : Stack
{
    /// <summary>An empty row.</summary>
    public Row() => IsRow = true;
}
