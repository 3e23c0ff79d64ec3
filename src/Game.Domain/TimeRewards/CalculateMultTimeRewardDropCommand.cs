/*
 * Turns a number of hours into a list of drops, without changing what the rewards have saved.
 * Steady rewards pay their currency's income for that time, while random ones go through AddLuck,
 * which makes as many draws as fit into it.
 */
using Velmora.DropSystem;

namespace Game.Domain.TimeRewards;

/// <summary>Builds a bonus worth some hours of waiting. What has gathered so far isn't touched, and nothing is given to the player yet.</summary>
public readonly record struct CalculateMultTimeRewardDropCommand(int Hours) : ICommand<IReadOnlyList<Drop>>;

sealed class CalculateMultTimeRewardDropCommandHandler(TimeRewardsModel timeRewards, LookupCollection<ItemDef> itemDefs)
    : ICommandHandler<CalculateMultTimeRewardDropCommand, IReadOnlyList<Drop>>
{
    const int MINUTES_IN_HOUR = 60;

    public IReadOnlyList<Drop> Execute(CommandContext context, CalculateMultTimeRewardDropCommand command)
    {
        var minutes = command.Hours * MINUTES_IN_HOUR;
        var drops = new List<Drop>();
        // A steady reward without a known currency adds nothing. The limit of MaxRewardTimerHour
        // doesn't apply here: 2 hours at a Gpm of 5 give 5 * 120 = 600.
        foreach (var reward in timeRewards.Values)
            if (reward.IsRandom)
                AddLuck(reward, minutes, drops);
            else if (reward.Currency is { } currency)
                drops.Add(reward.BuildCurrencyDrop(currency.Gpm * minutes));
        return drops;
    }

    void AddLuck(TimeRewardModel reward, int minutes, List<Drop> drops)
    {
        var found = 0;
        // One draw for each whole interval: 2 hours are 120 minutes, and 120 / 10 gives 12 draws.
        for (var rolls = minutes / (int)TimeRewardModel.RANDOM_REWARD_CHECK_INTERVAL.TotalMinutes; rolls > 0; rolls--)
            if (RandomUtils.Roll(reward.RandomDropChance))
                found++;
        // Each item found is picked anew and gets a drop of its own, so the same key can come
        // twice. Currency finds are summed: 3 hits in 12 draws make one drop of 3, and no hits
        // make no drop.
        if (reward.RewardType == RewardTypes.Item)
            for (; found > 0; found--)
                drops.Add(reward.BuildItemDrop(RandomUtils.GetRandomElement(itemDefs.Items).key));
        else if (found > 0)
            drops.Add(reward.BuildCurrencyDrop(found));
    }
}
