using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Currencies;

public readonly record struct InitialConfigureCurrenciesCommand : ICommand;

sealed class InitialConfigureCurrenciesCommandHandler(LookupCollection<CurrencyDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureCurrenciesCommand, CurrencyDef, CurrencyData>(defs, gameData.Currencies.Lookup);
