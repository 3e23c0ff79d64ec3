namespace Game.ECS.Events;

/// Lets a text rise from a point of the canvas.
public readonly record struct SpawnFloatingTextEvent(Vector2 Position, string Text);
