namespace Engine.Canvas.Art;

/// <summary>Quads that follow each other and come from the same page. A run ends where the next one begins.</summary>
public readonly record struct CanvasRun(int Page, int FirstQuad);
