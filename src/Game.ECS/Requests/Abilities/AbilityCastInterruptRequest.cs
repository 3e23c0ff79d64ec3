namespace Game.ECS.Requests.Abilities;

/// The cast ends without effect. Its cooldown runs all the same.
public readonly record struct AbilityCastInterruptRequest(Entity AbilityEntityId);
