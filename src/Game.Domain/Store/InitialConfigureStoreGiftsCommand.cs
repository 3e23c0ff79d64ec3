/*
 * Supplies the shared configuring handler with the gift definitions and the saved gift records
 * that belong to them.
 */
namespace Game.Domain.Store;

public readonly record struct InitialConfigureStoreGiftsCommand : ICommand;

sealed class InitialConfigureStoreGiftsCommandHandler(LookupCollection<StoreGiftDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureStoreGiftsCommand, StoreGiftDef, StoreGiftData>(defs, gameData.StoreGifts.Lookup);
