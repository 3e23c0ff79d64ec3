namespace Game.Domain.Abilities;

/// Whether an ability can be cast, or why not.
public enum AbilityCastAvailability
{
    NotEnoughEnergy,
    NoTarget,
    HeroOccupied,
    InCooldown,
    Available,
    MaxReactsReached,
}
