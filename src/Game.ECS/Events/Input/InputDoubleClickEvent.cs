namespace Game.ECS.Events.Input;

/// The position is in the canvas's units, from the window's lower left corner.
public readonly record struct InputDoubleClickEvent(Vector2 ClickPosition);
