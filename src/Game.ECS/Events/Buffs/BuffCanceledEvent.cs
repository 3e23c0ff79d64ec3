namespace Game.ECS.Events.Buffs;

/// <summary>A buff acts no more. Its entity goes in the frame in which this is heard.</summary>
public readonly record struct BuffCanceledEvent(Entity BuffEntityId);
