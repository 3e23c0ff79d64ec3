/*
 * Passes the definitions of the currency items and their saved records to the shared handler,
 * which does the configuring.
 */
namespace Game.Domain.Store;

public readonly record struct InitialConfigureStoreCurrencyItemsCommand : ICommand;

sealed class InitialConfigureStoreCurrencyItemsCommandHandler(LookupCollection<StoreCurrencyItemDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureStoreCurrencyItemsCommand, StoreCurrencyItemDef, StoreCurrencyItemData>(defs, gameData.StoreCurrencyItems.Lookup);
