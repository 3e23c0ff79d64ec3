/*
 * Packs what the rewards hold into one loot box, starts all of them anew, then queues the box and
 * counts the collection. One reward that is ready is enough to take along the others that hold
 * something.
 */
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.TimeRewards;

/// <summary>The player takes everything that has gathered, and all of it begins anew. Nothing happens while there is nothing to take.</summary>
public readonly record struct CollectTimeRewardsCommand : ICommand;

sealed class CollectTimeRewardsCommandHandler(TimeRewardsModel timeRewards, ITimeService time) : ICommandHandler<CollectTimeRewardsCommand>
{
    const string Source = "time_rewards";

    public void Execute(CommandContext context, CollectTimeRewardsCommand command)
    {
        if (!timeRewards.AnyRewardCanBeCollected)
            return;
        // ToArray builds the drops before the loop below clears the records that BuildDrop reads.
        // A lazy query would run too late and find the rewards empty.
        var drops = timeRewards.Values.Where(static reward => reward.HasReward).Select(static reward => reward.BuildDrop()).ToArray();
        foreach (var reward in timeRewards.Values)
        {
            reward.Data.RandomGeneratedItems.Clear();
            reward.Data.RandomGeneratedCurrencyAmount.Value = 0;
            reward.Data.LastCollectionTime.Value = time.Now;
        }
        var box = Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, Source, drops);
        context.Execute(new QueueDropCommand(box, DropSourceType.InGame, "TIME REWARD GPM", Source));
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.TimeRewardsCollectedCount, 1));
    }
}
