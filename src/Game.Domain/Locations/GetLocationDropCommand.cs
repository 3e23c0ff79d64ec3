using Game.Domain.Currencies;
using Game.Domain.EndlessTowers;
using Game.Domain.SpecialOrders;
using Velmora.DropSystem;

namespace Game.Domain.Locations;

/// <summary>Says what the player gets for a battle that was won or lost. All chances are drawn at the first call; the answer stays until the next battle.</summary>
public readonly record struct GetLocationDropCommand(string LocationKey, bool IsCompleted) : ICommand<IReadOnlyList<Drop>>;

sealed class GetLocationDropCommandHandler(LocationsModel locations, CurrenciesModel currencies, EndlessTowersModel endlessTowers)
    : ICommandHandler<GetLocationDropCommand, IReadOnlyList<Drop>>, INonLoggedCommandHandler
{
    // A lost battle pays 4 %, and as much more with each further one, up to 40 %.
    const float DROP_REDUCE_MULTIPLIER_BASE = 0.04f;
    const float DROP_REDUCE_MULTIPLIER_STEP = 0.04f;
    const float DROP_REDUCE_MULTIPLIER_MAX = 0.4f;

    static readonly Drop[] Nothing = [Drop.None];

    public IReadOnlyList<Drop> Execute(CommandContext context, GetLocationDropCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
            return Nothing;
        // A special order pays for the level that was reached, even if it was lost.
        var isCompleted = command.IsCompleted || location.IsSpecialOrder;
        if (location.SessionDrops is { } known && known.IsCompleted == isCompleted)
            return known.Drops;
        var drops = Draw(context, location, isCompleted);
        location.SessionDrops = (isCompleted, location.LevelNumber, drops);
        return drops;
    }

    static float GetReducedDropMultiplier(int defeats) =>
        MathF.Min(defeats * DROP_REDUCE_MULTIPLIER_STEP + DROP_REDUCE_MULTIPLIER_BASE, DROP_REDUCE_MULTIPLIER_MAX);

    IReadOnlyList<Drop> Draw(CommandContext context, LocationModel location, bool isCompleted)
    {
        if (location.IsSpecialOrder)
            return context.Execute(new GetSpecialOrderRewardCommand(location.Key), default(IReadOnlyList<Drop>)!);
        if (isCompleted)
            return
            [
                .. location.VictoryDrops.Select(def => context.Execute(new BuildDropCommand(def), default(Drop))),
                .. GetCurrencyRewards(location).Select(static reward => BuildCurrencyDrop(reward.Key, reward.Value)),
            ];
        return location.IsTower ? Nothing : [.. DrawConsolation(location)];
    }

    IEnumerable<Drop> DrawConsolation(LocationModel location)
    {
        var share = GetReducedDropMultiplier(location.Data.Defeats.Value);
        return from reward in GetCurrencyRewards(location)
               where currencies.Get(reward.Key).DropOnDefeat
               select BuildCurrencyDrop(reward.Key, BigDouble.Floor(reward.Value * share));
    }

    // The reward of a tower belongs to the tower, not to its location.
    IReadOnlyDictionary<string, BigDouble> GetCurrencyRewards(LocationModel location) =>
        location.IsTower && endlessTowers.TryFind(location.Key, static (key, tower) => tower.LocationKey == key, out var tower)
            ? tower.CurrencyRewards
            : location.CurrencyRewards;

    static Drop BuildCurrencyDrop(string currencyKey, BigDouble amount) => Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, currencyKey, amount);
}
