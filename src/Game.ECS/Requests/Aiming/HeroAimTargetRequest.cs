namespace Game.ECS.Requests.Aiming;

/// <summary>A hero with auto-aim wants somebody to shoot at.</summary>
public readonly record struct HeroAimTargetRequest(Entity HeroEntity);
