namespace Game.Domain.Locations;

public readonly record struct InitialConfigureLocationsCommand : ICommand;

sealed class InitialConfigureLocationsCommandHandler(LookupCollection<LocationDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureLocationsCommand, LocationDef, LocationData>(defs, gameData.Locations.Lookup);
