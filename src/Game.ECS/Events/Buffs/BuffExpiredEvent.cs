namespace Game.ECS.Events.Buffs;

/// <summary>Someone lost a buff, for whatever reason.</summary>
public readonly record struct BuffExpiredEvent(Entity BuffOwnerEntityId, string BuffKey);
