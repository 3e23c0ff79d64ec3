namespace Game.ECS.Requests.Units;

/// An enemy leaves the battle with all that ride on it, and frees its shoot spot.
public readonly record struct UnitDestroyRequest(Entity EntityId);
