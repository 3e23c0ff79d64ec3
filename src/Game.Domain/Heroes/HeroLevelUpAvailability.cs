namespace Game.Domain.Heroes;

/// <summary>Whether a place of the squad can rise to the next level. Where a currency is short, the amount is the whole price in it.</summary>
public readonly record struct HeroLevelUpAvailability(
    HeroLevelUpAvailabilityType Type, string? NotEnoughCurrencyKey = null, BigDouble NotEnoughCurrencyAmount = default)
{
    public static HeroLevelUpAvailability MaxedOut() => new(HeroLevelUpAvailabilityType.MaxedOut);

    public static HeroLevelUpAvailability Available() => new(HeroLevelUpAvailabilityType.Available);

    public static HeroLevelUpAvailability RequireLevelRange() => new(HeroLevelUpAvailabilityType.RequireLevelRange);

    public static HeroLevelUpAvailability NotEnoughCurrency(string currencyKey, BigDouble currencyAmount) =>
        new(HeroLevelUpAvailabilityType.NotEnoughCurrency, currencyKey, currencyAmount);
}

public enum HeroLevelUpAvailabilityType
{
    NotEnoughCurrency,

    /// <summary>The place is too far from the lowest one of the squad.</summary>
    RequireLevelRange,

    Available,
    MaxedOut,

    /// <summary>Used by screens for heroes without a place in the squad.</summary>
    NotInSquad,
}
