/*
 * Queues the drops of the command as one loot box if the free bonus is due, then starts the wait
 * for the next one.
 */
using Velmora.DropSystem;

namespace Game.Domain.TimeRewards;

/// <summary>The player takes the bonus of the day that costs no advertisement.</summary>
public readonly record struct GrantFreeMultTimeRewardsCommand(IReadOnlyCollection<Drop> Drops) : ICommand;

sealed class GrantFreeMultTimeRewardsCommandHandler(TimeRewardsModel timeRewards) : ICommandHandler<GrantFreeMultTimeRewardsCommand>
{
    const string Source = "time rewards";

    public void Execute(CommandContext context, GrantFreeMultTimeRewardsCommand command)
    {
        // The free bonus has one timer for all rewards, so CurrencyReward answers for the rest.
        // The last command below sets that timer to now, which makes a second call within 24 hours
        // stop here.
        if (!timeRewards.Get(CoreConstants.TimeRewards.CurrencyReward).CanFreeMultCollect)
            return;
        var box = Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, Source, [.. command.Drops]);
        context.Execute(new QueueDropCommand(box, DropSourceType.InGame, "free mult collect from time rewards", Source));
        context.Execute(new UpdateFreeMultCollectTimerCommand());
    }
}
