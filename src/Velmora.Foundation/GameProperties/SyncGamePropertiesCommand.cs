namespace Velmora.GameProperties;

/// <summary>Saves every property that follows a computed value as it is now.</summary>
public readonly record struct SyncGamePropertiesCommand : ICommand;

sealed class SyncGamePropertiesCommandHandler(GamePropertiesModel model) : ICommandHandler<SyncGamePropertiesCommand>, INonLoggedCommandHandler
{
    const int Passes = 50;

    // What one property follows may depend on another, so one pass is not always enough.
    public void Execute(CommandContext context, SyncGamePropertiesCommand command)
    {
        for (var pass = 0; pass < Passes && !model.IsSynced; pass++)
            model.SyncOnce();
        if (!model.IsSynced)
            throw new InvalidOperationException("Failed to sync GameProperties");
    }
}
