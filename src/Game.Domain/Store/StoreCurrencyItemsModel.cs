/*
 * Gives the keyed base model the currency item definitions and their saved records, adding no
 * logic.
 */
namespace Game.Domain.Store;

public sealed class StoreCurrencyItemsModel(Lifetime lifetime, LookupCollection<StoreCurrencyItemDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<StoreCurrencyItemDef, StoreCurrencyItemData, StoreCurrencyItemModel>(lifetime, defs, gameData.StoreCurrencyItems.Lookup);
