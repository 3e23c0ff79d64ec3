namespace Game.Domain.RewardsPasses;

/// <summary>The player takes all reached rewards of a row. If they were the last ones, the row counts as complete in the same transaction.</summary>
public readonly record struct CollectRewardPassCommand(string RewardPassKey) : ICommand;

sealed class CollectRewardPassCommandHandler(RewardsPassesModel passes) : ICommandHandler<CollectRewardPassCommand>
{
    public void Execute(CommandContext context, CollectRewardPassCommand command)
    {
        if (!passes.TryGet(command.RewardPassKey, out var pass) || !pass.HasRewardsToCollect)
            return;
        context.Execute(new CollectAllRewardPassCommand(command.RewardPassKey));
        context.Execute(new CheckRewardPassCompleteCommand(command.RewardPassKey));
    }
}
