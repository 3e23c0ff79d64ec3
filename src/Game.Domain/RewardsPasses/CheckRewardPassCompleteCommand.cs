namespace Game.Domain.RewardsPasses;

/// <summary>Counts how often the player had all rewards of a row. Run it once after each collection, and nowhere else.</summary>
public readonly record struct CheckRewardPassCompleteCommand(string RewardPassKey) : ICommand;

sealed class CheckRewardPassCompleteCommandHandler(RewardsPassesModel passes) : ICommandHandler<CheckRewardPassCompleteCommand>
{
    public void Execute(CommandContext context, CheckRewardPassCompleteCommand command)
    {
        if (passes.TryGet(command.RewardPassKey, out var pass) && pass.Rewards.All(static reward => reward.IsGranted))
            pass.Data.CompletedTimes.Value++;
    }
}
