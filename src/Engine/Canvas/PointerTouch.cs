namespace Engine.Canvas;

/// <summary>Where a finger touches: on the canvas, and in the element, counted from its lower left corner.</summary>
public readonly record struct PointerTouch(Vector2 OnCanvas, Vector2 InElement);
