namespace Game.Domain.Abilities;

/// <summary>Whether an ability can be cast, or why not.</summary>
public enum AbilityCastAvailability
{
    NotEnoughEnergy,
    NoTarget,
    HeroOccupied,
    InCooldown,
    Available,
    MaxReactsReached,
}
