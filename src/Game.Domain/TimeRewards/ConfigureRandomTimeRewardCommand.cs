/*
 * Stores one find in the record of a reward, as the key of a randomly picked item or as one more
 * unit of currency, where it counts towards PendingAmount until a collection clears it; an unknown
 * key changes nothing.
 */
namespace Game.Domain.TimeRewards;

/// <summary>A draw succeeded: one more random reward waits for the player.</summary>
public readonly record struct ConfigureRandomTimeRewardCommand(string RewardKey) : ICommand;

sealed class ConfigureRandomTimeRewardCommandHandler(TimeRewardsModel timeRewards, LookupCollection<ItemDef> itemDefs)
    : ICommandHandler<ConfigureRandomTimeRewardCommand>
{
    public void Execute(CommandContext context, ConfigureRandomTimeRewardCommand command)
    {
        if (!timeRewards.TryGet(command.RewardKey, out var reward))
            return;
        if (reward.RewardType == RewardTypes.Item)
            reward.Data.RandomGeneratedItems.Add(RandomUtils.GetRandomElement(itemDefs.Items).key);
        else
            reward.Data.RandomGeneratedCurrencyAmount.Value += 1;
    }
}
