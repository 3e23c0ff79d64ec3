namespace Game.ECS.Events;

/// <summary>Lets a text rise from a point of the canvas. Nothing in this game asks for one.</summary>
public readonly record struct SpawnFloatingTextEvent(Vector2 Position, string Text);
