namespace Engine.Canvas;

/// <summary>Lines its children up from top to bottom.</summary>
public sealed class Column : Stack;
