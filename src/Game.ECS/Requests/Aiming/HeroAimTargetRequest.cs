namespace Game.ECS.Requests.Aiming;

/// A hero with auto-aim wants somebody to shoot at.
public readonly record struct HeroAimTargetRequest(Entity HeroEntity);
