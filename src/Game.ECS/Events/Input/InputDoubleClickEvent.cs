namespace Game.ECS.Events.Input;

/// <summary>The position is in the canvas's units, from the window's lower left corner.</summary>
public readonly record struct InputDoubleClickEvent(Vector2 ClickPosition);
