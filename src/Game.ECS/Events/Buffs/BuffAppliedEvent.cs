namespace Game.ECS.Events.Buffs;

/// Someone got a buff that he did not have. Further stacks are not told of.
public readonly record struct BuffAppliedEvent(Entity TargetId, Entity BuffEntityId, string BuffKey);
