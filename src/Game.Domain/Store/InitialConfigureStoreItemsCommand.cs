/*
 * Connects the store's item definitions with their saved records through the shared configuring
 * handler, adding no steps.
 */
namespace Game.Domain.Store;

public readonly record struct InitialConfigureStoreItemsCommand : ICommand;

sealed class InitialConfigureStoreItemsCommandHandler(LookupCollection<StoreItemDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureStoreItemsCommand, StoreItemDef, StoreItemData>(defs, gameData.StoreItems.Lookup);
