/*
 * Sets up the saved records of the summon items from their table, wholly through the shared base
 * handler.
 */
namespace Game.Domain.Summons;

public readonly record struct InitialConfigureSummonItemsCommand : ICommand;

sealed class InitialConfigureSummonItemsCommandHandler(LookupCollection<SummonItemDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureSummonItemsCommand, SummonItemDef, SummonItemData>(defs, gameData.SummonItems.Lookup);
