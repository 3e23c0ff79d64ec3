namespace Game.ECS.Events.Heroes;

/// <summary>A barricade that had fallen stands again.</summary>
public readonly record struct BarricadeRepairedEvent(Entity HeroEntityId);
