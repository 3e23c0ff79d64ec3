using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Heroes;

public sealed class ReceiptsModel(Lifetime lifetime, LookupCollection<ReceiptDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ReceiptDef, ReceiptData, ReceiptModel>(lifetime, defs, gameData.Receipts.Lookup)
{
    public new IReadOnlyList<ReceiptModel> Values => base.Values;

    /// What a hero of this tier needs, or nothing when the tables don't know the tier.
    public ReceiptModel? GetReceiptByTier(int tier) => Values.FirstOrDefault(receipt => receipt.Tier == tier);
}
