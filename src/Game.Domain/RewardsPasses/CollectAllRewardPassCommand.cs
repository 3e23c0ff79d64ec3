/*
 * Marks each reached reward as granted and queues what they hold as a single loot box.
 * CollectRewardPassCommand runs it first and then checks whether the row is complete, which needs
 * the marks set here.
 */
using Velmora.DropSystem;

namespace Game.Domain.RewardsPasses;

/// <summary>The player takes all rewards of a row that they have reached, in one box.</summary>
public readonly record struct CollectAllRewardPassCommand(string RewardPassKey) : ICommand;

sealed class CollectAllRewardPassCommandHandler(RewardsPassesModel passes) : ICommandHandler<CollectAllRewardPassCommand>
{
    public void Execute(CommandContext context, CollectAllRewardPassCommand command)
    {
        if (!passes.TryGet(command.RewardPassKey, out var pass) || !pass.HasRewardsToCollect)
            return;
        var drops = new List<Drop>();
        foreach (var reward in pass.Rewards)
            if (reward.CanBeGranted)
            {
                // An empty place adds no drop but is marked all the same, or HasRewardsToCollect
                // would stay true.
                if (reward.Drop != null)
                    drops.Add(context.Execute(new BuildDropCommand(reward.Drop), default(Drop)));
                pass.Data.GrantedRewards.Add(reward.Index);
            }
        // Only empty places were reached: their marks stay, and no box is queued.
        if (drops.Count == 0)
            return;
        var box = Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, pass.Key, [.. drops]);
        context.Execute(new QueueDropCommand(box, DropSourceType.InGame, "RewardsPass", pass.Key));
    }
}
