using Velmora.GameProperties;

namespace Game.Domain.Locations;

/// <summary>A battle is lost. The next try finds the same map.</summary>
public readonly record struct DefeatLocationCommand(string LocationKey) : ICommand;

sealed class DefeatLocationCommandHandler(LocationsModel locations) : ICommandHandler<DefeatLocationCommand>
{
    public void Execute(CommandContext context, DefeatLocationCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
            return;
        // What a defeat brings depends on how many there were before it.
        context.Execute(new ObtainLocationDropCommand(location.Key, IsCompleted: false));
        location.Data.Defeats.Value++;
        context.Execute(new SyncGamePropertiesCommand());
        context.RequestUserDataSave();
    }
}
