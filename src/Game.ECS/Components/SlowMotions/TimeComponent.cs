namespace Game.ECS.Components.SlowMotions;

/// Marks the entity that carries a battle's slow motion.
public struct TimeComponent : ISingletonComponent;
