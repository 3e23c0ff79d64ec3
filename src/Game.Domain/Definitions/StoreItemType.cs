/*
 * Names the kinds of store card, which decide StoreItemDef's needed keys.
 */
namespace Game.Domain.Definitions;

public enum StoreItemType
{
    IapPurchase,
    CurrencyPurchase,
    Gift,
}
