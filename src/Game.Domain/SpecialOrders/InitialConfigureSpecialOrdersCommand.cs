/*
 * Hands the order definitions and the saved order records, kept by key, to the shared handler that
 * configures them.
 */
namespace Game.Domain.SpecialOrders;

public readonly record struct InitialConfigureSpecialOrdersCommand : ICommand;

sealed class InitialConfigureSpecialOrdersCommandHandler(LookupCollection<SpecialOrderDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureSpecialOrdersCommand, SpecialOrderDef, SpecialOrderData>(defs, gameData.SpecialOrders.SpecialOrderByKey);
