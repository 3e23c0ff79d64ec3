namespace Game.ECS.Events.Buffs;

/// <summary>Someone got a buff that he did not have. Further stacks are not told of.</summary>
public readonly record struct BuffAppliedEvent(Entity TargetId, Entity BuffEntityId, string BuffKey);
