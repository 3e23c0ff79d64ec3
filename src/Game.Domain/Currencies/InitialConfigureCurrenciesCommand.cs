/*
 * Declares the command that sets up currency data; the base handler does the work from definitions
 * and saved entries.
 */
namespace Game.Domain.Currencies;

public readonly record struct InitialConfigureCurrenciesCommand : ICommand;

sealed class InitialConfigureCurrenciesCommandHandler(LookupCollection<CurrencyDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureCurrenciesCommand, CurrencyDef, CurrencyData>(defs, gameData.Currencies.Lookup);
