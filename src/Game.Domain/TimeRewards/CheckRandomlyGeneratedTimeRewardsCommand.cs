namespace Game.Domain.TimeRewards;

/// <summary>Draws a random reward for each interval that has begun since the last check.</summary>
public readonly record struct CheckRandomlyGeneratedTimeRewardsCommand(string TimeRewardKey) : ICommand;

sealed class CheckRandomlyGeneratedTimeRewardsCommandHandler(TimeRewardsModel timeRewards, ITimeService time)
    : ICommandHandler<CheckRandomlyGeneratedTimeRewardsCommand>
{
    public void Execute(CommandContext context, CheckRandomlyGeneratedTimeRewardsCommand command)
    {
        if (!timeRewards.TryGet(command.TimeRewardKey, out var reward))
            return;
        var minutes = reward.FromLastRandomDropsMinutes;
        var interval = TimeRewardModel.RANDOM_REWARD_CHECK_INTERVAL.TotalMinutes;
        for (var rolls = Math.Ceiling(minutes / interval); rolls > 0; rolls--)
            if (RandomUtils.Roll(reward.RandomDropChance))
                context.Execute(new ConfigureRandomTimeRewardCommand(reward.Key));

        // The time of an unfinished interval counts towards the next check.
        var begun = Math.Round(minutes % interval);
        reward.Data.LastRandomDropCheckTime.Value = time.Now + TimeSpan.FromMinutes(-begun);
    }
}
