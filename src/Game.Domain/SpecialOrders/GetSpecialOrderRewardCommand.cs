using Game.Domain.Locations;
using Velmora.DropSystem;

namespace Game.Domain.SpecialOrders;

/// <summary>Draws what a fight brings: something for each level that was reached. Nothing is given to the player yet.</summary>
public readonly record struct GetSpecialOrderRewardCommand(string LocationKey) : ICommand<IReadOnlyList<Drop>>;

sealed class GetSpecialOrderRewardCommandHandler(
    LocationsModel locations, SpecialOrdersModel orders, LookupCollection<SpecialOrdersRewardDef> rewardDefs, LookupCollection<ItemDef> itemDefs)
    : ICommandHandler<GetSpecialOrderRewardCommand, IReadOnlyList<Drop>>
{
    public IReadOnlyList<Drop> Execute(CommandContext context, GetSpecialOrderRewardCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location)
            || !orders.TryFind(location.Key, static (key, order) => order.LocationKey == key, out var order))
            return [Drop.None];

        // A faulty row may be missing from the tables. The fight still pays the other rewards.
        var rewards = order.SpecialOrdersRewardKeys.Where(key => rewardDefs.TryGet(key, out _)).Select(rewardDefs.Get).ToArray();
        var drops = new List<Drop>();
        for (var level = 1; level <= location.LevelNumber && rewards.Length > 0; level++)
            // A reward comes from its level on, and more often with each further multiple of it.
            AddDrops(RandomUtils.GetRandomElementWithIntervals(rewards, reward => MathF.Floor(level / reward.targetLevel)), drops);
        return drops;
    }

    void AddDrops(SpecialOrdersRewardDef reward, List<Drop> drops)
    {
        if (!string.IsNullOrEmpty(reward.currencyKey))
            drops.Add(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, reward.currencyKey, reward.amount));
        if (reward.rarity != ItemsRarity.None)
            drops.Add(Drop.Int(CoreConstants.DropTypes.ITEM, RandomUtils.GetRandomElement(itemDefs.Items).key, (int)reward.rarity));
    }
}
