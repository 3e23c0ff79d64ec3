namespace Game.ECS.Requests.Units;

/// <summary>An enemy leaves the battle with all that ride on it, and frees its shoot spot.</summary>
public readonly record struct UnitDestroyRequest(Entity EntityId);
