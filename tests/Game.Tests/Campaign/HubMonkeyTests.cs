/*
 * Random play in the hub is checked against a record of what the player owns. Each case starts a
 * game from a preset and a seed, then plays three rounds: a Possessions snapshot, a hundred monkey
 * actions with a screen opened now and then, the way back to a calm hub, and a second snapshot
 * compared with the first. Possessions reads the models while it is constructed, so the moment of
 * construction is the moment it describes. The seed feeds both the monkey and the Random that
 * picks the screens.
 */
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.Numerics;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Campaign;

/// The monkey at home, with heroes and gear worth losing.
public sealed class HubMonkeyTests
{
    const string Boosters = Currencies.BOOSTERS;

    [Theory]
    [InlineData("middle", 1)]
    [InlineData("late", 2)]
    [InlineData("middle", 3)]
    public void Whatever_was_pressed_in_the_hub_the_player_has_lost_nothing(string preset, int seed)
    {
        using var game = new WholeGame(seed, preset);
        var (monkey, random) = (new Monkey(game, seed), new Random(seed));
        for (var round = 0; round < 3; round++)
        {
            // The gift comes before the first snapshot, which keeps it out of the comparison
            // between the two.
            foreach (var currency in game.Get<CurrenciesModel>().Values)
                game.Execute(new AddCheatCurrencyCommand(currency.Key, 5000));
            var before = new Possessions(game);

            for (var i = 0; i < 100; i++)
            {
                // Steps 0, 10 and so on up to 90 may open a screen, but only if no flow is
                // executing and the hub is free. Otherwise the step is a plain monkey action.
                if (i % 10 == 0 && App.ExecutingFlow == null && HubScreens.IsHubFree)
                    OpenSomething(game, random);
                ActAtHome(game, monkey);
            }
            // The middle round restarts between its two snapshots, so there the possessions must
            // survive a restart as well.
            if (round == 1)
                game.Restart();
            monkey.CalmDown();
            monkey.FindTheWayBack();

            var after = new Possessions(game);
            after.AssertNothingIsLostSince(before);
            AssertNothingIsLeftOpen(game);
            // A balance that still moves after the snapshot, such as by a late payment, fails
            // here.
            game.Run(2);
            Assert.Equal(after.Balances, new Possessions(game).Balances);
            Assert.Empty(game.Errors);
        }
    }

    static void OpenSomething(WholeGame game, Random random)
    {
        var screens = new HubScreens(game);
        Action[] ways =
        [
            () => screens.Open(Any(HubScreens.All)),
            () => Any(screens.Surprises.Values)(),
            () => game.World.InitiateFlow(new SwitchTabFlow(Any([MainTabs.MAP, MainTabs.HEROES, MainTabs.RADIO, MainTabs.LOCKED, MainTabs.MISSIONS]))),
        ];
        Any(ways)();

        // Picks one element with equal chance, for the way as well as for the screen, surprise or
        // tab. It throws if there is nothing to choose from.
        T Any<T>(IEnumerable<T> choices) => random.GetItems([.. choices], 1)[0];
    }

    static void ActAtHome(WholeGame game, Monkey monkey)
    {
        var items = game.Get<ReceivedItemsModel>();
        // The GUIDs are copied before the action, because the action may change what is worn.
        // Taking an item off is allowed; only its disappearance from the model is a loss.
        var worn = items.EquippedItems.Select(static item => item.Guid).ToArray();
        monkey.Act();
        Assert.All(worn, guid => Assert.True(items.TryGetByGuid(guid, out _), "An item was taken apart while somebody wore it."));

        // An action may lead out of the hub. The player is then brought back, so that the next
        // step starts at home again.
        if (game.Scene == SceneType.Hub)
            return;
        monkey.CalmDown();
        monkey.FindTheWayBack();
        game.EnterHub();
    }

    static void AssertNothingIsLeftOpen(WholeGame game)
    {
        var items = game.Get<ReceivedItemsModel>().Values;
        Assert.False(game.Get<HeroPreviewSystem>().IsPreviewing);
        Assert.DoesNotContain(game.Heroes.Values, static hero => hero.IsTeamReplaceMarked);
        Assert.DoesNotContain(items, static item => item.IsMarkedToEquip);
        Assert.DoesNotContain(items.SelectMany(static item => item.Stats), static stat => stat.LockedForDelete || stat.PreviewLvlIncrement != 0);
        // Only occupied slots are compared, so a team may have several empty ones but no hero
        // twice.
        Assert.All(game.Get<TeamsModel>().Values, static team => Assert.Distinct(team.Slots.Where(static slot => slot.IsOccupied).Select(static slot => slot.HeroGuid)));
    }

    /// What the player had at some moment.
    sealed class Possessions(WholeGame game)
    {
        /// <summary>
        /// Three kinds of keys share this dictionary, so they must differ from each other: a
        /// duplicate would throw during construction.
        /// </summary>
        readonly Dictionary<string, int> levels = new(
        [
            .. game.Heroes.UnlockedValues.Select(static hero => KeyValuePair.Create(hero.Key, hero.Tier)),
            .. game.Get<SquadSlotsModel>().Values.Select(static place => KeyValuePair.Create(place.Key, place.Lvl)),
            .. game.Get<EquippedSlotsModel>().Values.Select(static slot => KeyValuePair.Create(slot.Key, slot.Level)),
        ]);

        /// <summary>
        /// The price is noted while the item exists, since an item that was taken apart can no
        /// longer be asked for it.
        /// </summary>
        readonly Dictionary<string, Dictionary<string, BigDouble>> worthOfItems =
            game.Get<ReceivedItemsModel>().Values.ToDictionary(static item => item.Guid, static item => item.ReturnedPrice);

        // Those that wait to be opened, and those that were.
        readonly BigDouble boostersAndPacks =
            game.Balance(Boosters) + game.Get<SummonsModel>().SummonsDropCount + game.Get<SummonsModel>().Values.Sum(static summon => summon.PurchasedCount);

        readonly Dictionary<string, BigDouble> collected =
            game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => currency.TotalCollected.Value);

        public Dictionary<string, BigDouble> Balances { get; } =
            game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => currency.Amount.Value);

        /// <summary>
        /// To be called on the later snapshot, with the earlier one as the argument.
        /// </summary>
        public void AssertNothingIsLostSince(Possessions before)
        {
            // Opening a pack only moves it from one count to another, and collecting raises both
            // sides alike, so the difference stays. With 10 boosters, 4 opened and 20 collected it
            // is -6; after collecting 2 and opening 3 it is 9 + 7 - 22, again -6.
            Assert.Equal(before.boostersAndPacks - before.collected[Boosters], boostersAndPacks - collected[Boosters]);
            Assert.All(Balances, static balance => Assert.True(balance.Value >= 0, $"{balance.Key} {balance.Value}"));
            // A key that has vanished counts as -1 and so fails against any level from zero up.
            Assert.All(before.levels, level => Assert.True(levels.GetValueOrDefault(level.Key, -1) >= level.Value, $"{level.Key} had {level.Value}"));

            // Items missing from the later snapshot must have been paid for exactly. If two of
            // them were worth 30 and 20 of one currency, its collected total must have grown by
            // 50, so other income in that currency would fail too. Currencies that no missing item
            // returns are not compared.
            var takenApart = before.worthOfItems.Where(item => !worthOfItems.ContainsKey(item.Key)).SelectMany(static item => item.Value);
            foreach (var pay in takenApart.GroupBy(static price => price.Key, static price => price.Value))
                Assert.Equal(pay.Aggregate(static (sum, amount) => sum + amount), collected[pay.Key] - before.collected[pay.Key]);
        }
    }
}
