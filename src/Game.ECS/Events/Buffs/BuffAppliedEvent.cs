namespace Game.ECS.Events.Buffs;

/// <summary>A hero or an enemy got a buff that they did not have. Further stacks raise no event.</summary>
public readonly record struct BuffAppliedEvent(Entity TargetId, Entity BuffEntityId, string BuffKey);
