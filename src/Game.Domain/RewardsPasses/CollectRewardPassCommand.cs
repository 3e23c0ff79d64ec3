namespace Game.Domain.RewardsPasses;

/// <summary>The player takes what he has reached of a row of rewards. If that was the rest of it, the row counts as complete in the same transaction.</summary>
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
