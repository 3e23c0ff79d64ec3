namespace Velmora.UI.CurrencyFly;

/// <summary>Names the places to which a currency may fly.</summary>
public readonly record struct CurrencyFlyDestinationId(string PrimaryKey, string? SecondaryKey = CurrencyFlyAnimation.SharedKey)
{
    /// <inheritdoc/>
    public override string ToString() => $"{PrimaryKey} - {SecondaryKey}";
}
