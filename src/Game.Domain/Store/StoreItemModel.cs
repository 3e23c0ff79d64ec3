using Velmora.ExpressionParser;

namespace Game.Domain.Store;

/// <summary>A card of the store. It sells for money or currency, or gives something away.</summary>
public sealed class StoreItemModel : Model<StoreItemDef, StoreItemData>
{
    [Inject] readonly StoreGiftsModel storeGifts;

    readonly Computed<bool> isAvailableByCondition;
    readonly Computed<bool> isAvailable;

    public StoreItemModel(Lifetime lifetime, StoreItemDef def, StoreItemData data, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        isAvailableByCondition = new(lifetime, () => def.conditionExpression.Holds(predicateCtx));
        isAvailable = new(lifetime, () => IsAvailableByCondition && (ItemType != StoreItemType.Gift || IsGiftAvailable()));
    }

    public string Key => Def.key;
    public string Category => Def.category;
    public int ViewOrder => Def.viewOrder;
    public StoreItemType ItemType => Def.itemType;

    /// <summary>What the platform's store sells here.</summary>
    public string? IapPurchaseKey => Def.iapPurchaseKey;

    public string? CurrencyPurchaseKey => Def.currencyPurchaseKey;
    public string? StoreGiftKey => Def.storeGiftKey;

    /// <summary>The view of a card that looks different from the others.</summary>
    public string? UiPrefabOverride => Def.uiPrefabOverride;

    public bool IsAvailableByCondition => isAvailableByCondition.Value;

    public bool IsAvailable => isAvailable.Value;

    bool IsGiftAvailable() => StoreGiftKey != null && storeGifts.TryGet(StoreGiftKey, out var gift) && gift.IsAvailable;
}
