namespace Game.Domain.Heroes;

public sealed class ReceiptsModel(Lifetime lifetime, LookupCollection<ReceiptDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ReceiptDef, ReceiptData, ReceiptModel>(lifetime, defs, gameData.Receipts.Lookup)
{
    /// <summary>What a hero of this tier needs, or nothing when the tables don't know the tier.</summary>
    public ReceiptModel? GetReceiptByTier(int tier) => Values.FirstOrDefault(receipt => receipt.Tier == tier);
}
