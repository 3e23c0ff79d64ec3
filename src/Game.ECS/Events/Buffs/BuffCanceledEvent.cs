namespace Game.ECS.Events.Buffs;

/// A buff acts no more. Its entity goes in the frame in which this is heard.
public readonly record struct BuffCanceledEvent(Entity BuffEntityId);
