/*
 * Takes a snapshot of the player's progress, items and currencies while it is constructed, and
 * checks a later snapshot against an earlier one. Field initializers read everything from the
 * game, so the moment of construction decides what is compared. The check is called on the later
 * snapshot and given the earlier one.
 */
using Game.Domain.Bursts;
using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.Summons;
using Game.Domain.Tutorials;
using Velmora.Numerics;
using static Game.Domain.CoreConstants;

namespace Game.Players;

/// <summary>What the player had at some moment.</summary>
public sealed class Possessions(WholeGame game)
{
    /// <summary>
    /// A repeated key would throw here, so prefixes keep bursts, lessons and locations apart from
    /// heroes and slots, which go by their bare keys.
    /// </summary>
    readonly Dictionary<string, int> levels = new(
    [
        .. game.Heroes.UnlockedValues.Select(static hero => KeyValuePair.Create(hero.Key, hero.Tier)),
        .. game.Get<SquadSlotsModel>().Values.Select(static place => KeyValuePair.Create(place.Key, place.Lvl)),
        .. game.Get<EquippedSlotsModel>().Values.Select(static slot => KeyValuePair.Create(slot.Key, slot.Level)),
        .. game.Get<BurstsModel>().Values.Select(static burst => KeyValuePair.Create($"burst of {burst.Key}", burst.Lvl)),
        .. game.Get<TutorialsModel>().Values.Select(static lesson => KeyValuePair.Create($"lesson {lesson.Key}", lesson.IsCompleted ? 1 : 0)),
        .. game.Get<LocationsModel>().Values.Select(static place => KeyValuePair.Create($"victories in {place.Key}", place.Data.Completed.Value)),
        KeyValuePair.Create("floor of the tower", game.Get<GameData>().EndlessTowers.Level.Value),
    ]);

    readonly Dictionary<string, Dictionary<string, BigDouble>> worthOfItems =
        game.Get<ReceivedItemsModel>().Values.ToDictionary(static item => item.Guid, static item => item.ReturnedPrice);

    // Those that wait to be opened, and those that were.
    readonly BigDouble boostersAndPacks =
        game.Balance(Currencies.BOOSTERS) + game.Get<SummonsModel>().SummonsDropCount + game.Get<SummonsModel>().Values.Sum(static summon => summon.PurchasedCount);

    readonly Dictionary<string, BigDouble> collected =
        game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => currency.TotalCollected.Value);

    public Dictionary<string, BigDouble> Balances { get; } =
        game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => currency.Amount.Value);

    public void AssertNothingIsLostSince(Possessions before)
    {
        // What was collected must account for every change in the sum. Collecting 5 raises both
        // sides of the subtraction by 5, and if 3 of them then move from the balance to the drop
        // count, the sum stays as it was.
        Assert.Equal(before.boostersAndPacks - before.collected[Currencies.BOOSTERS], boostersAndPacks - collected[Currencies.BOOSTERS]);
        Assert.All(Balances, static balance => Assert.True(balance.Value >= 0, $"{balance.Key} {balance.Value}"));
        // Something that has vanished counts as -1, so it fails even if its level was 0. New
        // entries are not checked.
        Assert.All(before.levels, level => Assert.True(levels.GetValueOrDefault(level.Key, -1) >= level.Value, $"{level.Key} had {level.Value}"));

        // Items are matched by Guid, and those that are gone must have paid the price noted in the
        // earlier snapshot.
        var takenApart = before.worthOfItems.Where(item => !worthOfItems.ContainsKey(item.Key)).SelectMany(static item => item.Value);
        // Two vanished items that return 5 and 7 of one currency require its collected total to
        // rise by exactly 12. Any other income in that currency between the snapshots fails the
        // check, while currencies that no vanished item returns are not compared.
        foreach (var pay in takenApart.GroupBy(static price => price.Key, static price => price.Value))
            Assert.Equal(pay.Aggregate(static (sum, amount) => sum + amount), collected[pay.Key] - before.collected[pay.Key]);
    }
}
