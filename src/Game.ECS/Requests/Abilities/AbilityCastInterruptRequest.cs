namespace Game.ECS.Requests.Abilities;

/// <summary>The cast ends without effect. Its cooldown runs all the same.</summary>
public readonly record struct AbilityCastInterruptRequest(Entity AbilityEntityId);
