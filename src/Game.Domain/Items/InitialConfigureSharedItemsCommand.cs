/*
 * Passes the item definitions and the shared item records to the base handler, which carries out
 * the command.
 */
namespace Game.Domain.Items;

public readonly record struct InitialConfigureSharedItemsCommand : ICommand;

sealed class InitialConfigureSharedItemsCommandHandler(LookupCollection<ItemDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureSharedItemsCommand, ItemDef, SharedItemData>(defs, gameData.SharedItems.Lookup);
