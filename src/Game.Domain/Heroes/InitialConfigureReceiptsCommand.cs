/*
 * Runs the shared initial configuration over the receipt definitions and their saved records,
 * adding no step of its own.
 */
namespace Game.Domain.Heroes;

public readonly record struct InitialConfigureReceiptsCommand : ICommand;

sealed class InitialConfigureReceiptsCommandHandler(LookupCollection<ReceiptDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureReceiptsCommand, ReceiptDef, ReceiptData>(defs, gameData.Receipts.Lookup);
