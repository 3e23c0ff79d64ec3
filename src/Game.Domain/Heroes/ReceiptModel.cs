namespace Game.Domain.Heroes;

/// <summary>What it takes to get any hero from one tier to the next.</summary>
public sealed class ReceiptModel(Lifetime lifetime, ReceiptDef def, ReceiptData data) : Model<ReceiptDef, ReceiptData>(lifetime, def, data)
{
    public string Key => Def.key;

    /// <summary>The tier that the hero has before.</summary>
    public int Tier => Def.tier;

    public int Copies => Def.copies;

    public int MasterCoins => Def.masterCoins;
}
