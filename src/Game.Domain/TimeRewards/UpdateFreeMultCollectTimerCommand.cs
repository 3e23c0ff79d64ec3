namespace Game.Domain.TimeRewards;

/// <summary>The player had the bonus of the day that costs no advertisement.</summary>
public readonly record struct UpdateFreeMultCollectTimerCommand : ICommand;

sealed class UpdateFreeMultCollectTimerCommandHandler(GameData gameData, ITimeService time) : ICommandHandler<UpdateFreeMultCollectTimerCommand>
{
    public void Execute(CommandContext context, UpdateFreeMultCollectTimerCommand command) => gameData.FreeCollectsTimeRewards.Value = time.Now;
}
