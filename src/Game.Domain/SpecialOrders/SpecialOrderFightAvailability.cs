namespace Game.Domain.SpecialOrders;

/// <summary>Whether the player can pay for a fight. The amount is the whole price in the currency that is short.</summary>
public readonly record struct SpecialOrderFightAvailability(
    SpecialOrderFightAvailabilityType Type, string? NotEnoughCurrencyKey = null, BigDouble NotEnoughCurrencyAmount = default)
{
    public static SpecialOrderFightAvailability Available() => new(SpecialOrderFightAvailabilityType.Available);

    public static SpecialOrderFightAvailability NotEnoughCurrency(string currencyKey, BigDouble currencyAmount) =>
        new(SpecialOrderFightAvailabilityType.NotEnoughCurrency, currencyKey, currencyAmount);
}

public enum SpecialOrderFightAvailabilityType
{
    NotEnoughCurrency,
    Available,
}
