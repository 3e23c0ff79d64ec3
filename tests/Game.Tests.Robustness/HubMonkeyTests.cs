/*
 * Lets a seeded monkey press things in the hub for three rounds, and checks after each that
 * nothing the player owned is lost and no preview, mark or lock is left over. OpenSomething brings
 * up a new screen now and then, and ActAtHome makes one move and returns to the hub if it led
 * elsewhere. The monkey has to calm down and find the way back before possessions are compared.
 */
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.Teams;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Hub;
using Velmora;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Robustness;

/// <summary>The monkey at home, with heroes and gear worth losing.</summary>
public sealed class HubMonkeyTests
{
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
            // Given before the possessions are noted, so the gift itself is part of what must not
            // be lost.
            foreach (var currency in game.Get<CurrenciesModel>().Values)
                game.Execute(new AddCheatCurrencyCommand(currency.Key, 5000));
            var before = new Possessions(game);

            for (var i = 0; i < 100; i++)
            {
                // At most ten times a round, at 0, 10 and so on up to 90, and not while a flow or
                // a screen is still open.
                if (i % 10 == 0 && App.ExecutingFlow == null && HubScreens.IsHubFree)
                    OpenSomething(game, random);
                ActAtHome(game, monkey);
            }
            // Only the middle round goes through a restart, so losses in saving and loading are
            // found as well as those in play.
            if (round == 1)
                game.Restart();
            monkey.CalmDown();
            monkey.FindTheWayBack();

            var after = new Possessions(game);
            after.AssertNothingIsLostSince(before);
            AssertNothingIsLeftOpen(game);
            game.Run(2);
            // Two quiet seconds must not change a balance, or something was still being paid or
            // taken late.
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
        // The way is drawn first and its target afterwards, so each way is equally likely however
        // many screens it can choose from.
        Any(ways)();

        T Any<T>(IEnumerable<T> choices) => random.GetItems([.. choices], 1)[0];
    }

    static void ActAtHome(WholeGame game, Monkey monkey)
    {
        var items = game.Get<ReceivedItemsModel>();
        // Made into an array before the monkey acts. A lazy query would run afterwards and miss
        // the very item that had vanished.
        var worn = items.EquippedItems.Select(static item => item.Guid).ToArray();
        monkey.Act();
        Assert.All(worn, guid => Assert.True(items.TryGetByGuid(guid, out _), "An item was taken apart while somebody wore it."));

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
        Assert.All(game.Get<TeamsModel>().Values, static team => Assert.Distinct(team.Slots.Where(static slot => slot.IsOccupied).Select(static slot => slot.HeroGuid)));
    }
}
