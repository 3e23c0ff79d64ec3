namespace Game.ECS.Events.Buffs;

/// Someone lost a buff, for whatever reason.
public readonly record struct BuffExpiredEvent(Entity BuffOwnerEntityId, string BuffKey);
