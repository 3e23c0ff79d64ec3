namespace Game.Domain.Equipment;

/// <summary>Whether a slot can be raised, and what is in the way. The amount is the whole price in the currency that is short.</summary>
public readonly record struct SlotLevelUpAvailability(
    SlotLevelUpAvailabilityType Type, string? NotEnoughCurrencyKey = null, BigDouble NotEnoughCurrencyAmount = default)
{
    public static SlotLevelUpAvailability NotEnoughCurrency(string key, BigDouble amount) => new(SlotLevelUpAvailabilityType.NotEnoughCurrency, key, amount);

    public static SlotLevelUpAvailability RequireRarity() => new(SlotLevelUpAvailabilityType.RequireRarity);

    public static SlotLevelUpAvailability MaxedOut() => new(SlotLevelUpAvailabilityType.MaxedOut);

    public static SlotLevelUpAvailability Available() => new(SlotLevelUpAvailabilityType.Available);
}
