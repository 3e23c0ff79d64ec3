namespace Game.ECS.Events.Buffs;

/// <summary>A buff acts no more. Its entity is removed in the frame in which this event can be read.</summary>
public readonly record struct BuffCanceledEvent(Entity BuffEntityId);
