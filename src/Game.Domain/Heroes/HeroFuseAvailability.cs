namespace Game.Domain.Heroes;

/// <summary>Whether a hero can rise to the next tier. Where a currency is short, the amount is the whole price in it.</summary>
public readonly record struct HeroFuseAvailability(
    HeroFuseAvailabilityType Type, string? NotEnoughCurrencyKey = null, BigDouble NotEnoughCurrencyAmount = default)
{
    public static HeroFuseAvailability MaxedOut() => new(HeroFuseAvailabilityType.MaxedOut);

    public static HeroFuseAvailability Available() => new(HeroFuseAvailabilityType.Available);

    public static HeroFuseAvailability NotEnoughCurrency(string currencyKey, BigDouble currencyAmount) =>
        new(HeroFuseAvailabilityType.NotEnoughCurrency, currencyKey, currencyAmount);
}

public enum HeroFuseAvailabilityType
{
    NotEnoughCurrency,
    Available,
    MaxedOut,
}
