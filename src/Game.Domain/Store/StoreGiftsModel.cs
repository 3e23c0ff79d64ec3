/*
 * Tracks whether some store gift is ready and offers that to formulas as store_gifts_ready, 1 or
 * 0.
 */
using Velmora.ExpressionParser;

namespace Game.Domain.Store;

public sealed class StoreGiftsModel : KeyedSingleInstanceModel<StoreGiftDef, StoreGiftData, StoreGiftModel>
{
    readonly Computed<bool> hasReadyGifts;

    public StoreGiftsModel(Lifetime lifetime, LookupCollection<StoreGiftDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.StoreGifts.Lookup)
    {
        hasReadyGifts = new(lifetime, () => TryFind(static gift => gift.IsReady, out _));
        // The lambda reads the property when a formula asks, so the variable follows the gifts
        // after construction.
        formulas.RegisterVariable("store_gifts_ready", () => HasReadyGifts ? 1 : 0);
    }

    public bool HasReadyGifts => hasReadyGifts.Value;
}
