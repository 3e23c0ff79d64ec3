namespace Game.ECS.Yard;

/// The player points at a place where the walker should go.
public readonly record struct WalkRequest(Vector3 Point);
