namespace Game.Domain.Heroes;

/// What it takes to get any hero from one tier to the next.
public sealed class ReceiptModel(Lifetime lifetime, ReceiptDef def, ReceiptData data) : Model<ReceiptDef, ReceiptData>(lifetime, def, data)
{
    public string Key => Def.key;

    /// The tier that the hero has before.
    public int Tier => Def.tier;

    public int Copies => Def.copies;

    public int MasterCoins => Def.masterCoins;
}
