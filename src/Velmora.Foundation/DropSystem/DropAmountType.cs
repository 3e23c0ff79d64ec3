namespace Velmora.DropSystem;

/// <summary>What a reward counts.</summary>
public enum DropAmountType
{
    /// <summary>Pieces.</summary>
    Int = 1,

    /// <summary>A big number.</summary>
    BigDouble = 2,

    /// <summary>The rewards inside.</summary>
    LootBox = 3,
}
