namespace Velmora.UI.CurrencyFly;

/// <summary>Names the places from which a currency may fly.</summary>
public readonly record struct CurrencyFlySourceId(string PrimaryKey, string? SecondaryKey = CurrencyFlyAnimation.SharedKey)
{
    /// <inheritdoc/>
    public override string ToString() => $"{PrimaryKey} - {SecondaryKey}";
}
