namespace Game.Domain.EndlessTowers;

/// <summary>A climb is over, so that the next one may be in another tower.</summary>
public readonly record struct UnSelectEndlessTowersCommand : ICommand;

sealed class UnSelectEndlessTowersCommandHandler(EndlessTowersModel towers) : ICommandHandler<UnSelectEndlessTowersCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UnSelectEndlessTowersCommand command)
    {
        foreach (var tower in towers.Values)
            if (tower.IsSelected)
                tower.Data.IsSelected.Value = false;
    }
}
