namespace Game.ECS.Events.Heroes;

/// A barricade that had fallen stands again.
public readonly record struct BarricadeRepairedEvent(Entity HeroEntityId);
