namespace Game.Domain.Heroes;

public sealed class ReceiptsModel(Lifetime lifetime, LookupCollection<ReceiptDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ReceiptDef, ReceiptData, ReceiptModel>(lifetime, defs, gameData.Receipts.Lookup)
{
    /// What a hero of this tier needs, or nothing when the tables don't know the tier.
    public ReceiptModel? GetReceiptByTier(int tier) => Values.FirstOrDefault(receipt => receipt.Tier == tier);
}
