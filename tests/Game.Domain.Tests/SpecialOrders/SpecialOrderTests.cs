/*
 * Covers the daily choice of special orders, when it is due again, what a fight costs and what it
 * pays. The rows hold one order for each reason to be left out, beside two that can be drawn. The
 * constructor begins the game and then adds the boss to the player's units, and the tests share
 * the orders model from there. Draw runs the selection and gives the chosen keys as one text.
 */
using Game.Domain.SpecialOrders;
using Game.Domain.Tests.Locations;
using Velmora;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.Domain.Tests.SpecialOrders;

public sealed class SpecialOrderTests : IDisposable
{
    const string Boss = CoreConstants.Units.HELICOPTER;

    /// <summary>
    /// A and D have nothing in their way. B has a condition that is false, C also asks for a boss,
    /// and Lost names a boss that does not exist. The Replace changes the whole row, so it reaches
    /// only boss_key here.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("locations", LocationRows.Write("Roof", """scene_type: "SpecialOrders" """)),
        ("special_orders_rewards",
            """
            ---
            key: "Kits"
            target_level: 1
            currency_key: "Repair_Kit"
            amount: 10
            rarity: "Rare"
            ---
            key: "Late"
            target_level: 5
            currency_key: "Gems"
            amount: 1
            """),
        ("special_orders", WriteOrder("A") + WriteOrder("B", """unlock_condition: "FALSE" """) + WriteOrder("C", $"condition_boss_key: \"{Boss}\"") + WriteOrder("D") + WriteOrder("Lost").Replace(Boss, "Nobody")))
        .Begin();

    readonly SpecialOrdersModel orders;

    public SpecialOrderTests()
    {
        orders = game.Get<SpecialOrdersModel>();
        game.Change(() => game.Data.Units.Lookup.GetOrCreate(Boss, out _));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_day_as_many_orders_are_drawn_as_there_are()
    {
        // In a new game the first choice is overdue at once.
        Assert.True(orders.Values[0].RefreshCooldown < TimeSpan.Zero);
        Assert.Equal("A D", Draw(3));
        // The cheat opens C but neither B nor Lost, so asking for three now gives exactly three.
        game.Execute(new UnlockAllSpecialOrdersCheatCommand());
        Assert.Equal("A C D", Draw(3));
        // Which one is drawn is left to chance, so only the number is checked.
        Assert.Single(Draw(1).Split(' '));
    }

    [Fact]
    public void New_orders_are_due_at_midnight()
    {
        var now = game.Get<ITimeService>().Now;
        TimeSpan CooldownAfter(GameTime refresh)
        {
            game.Change(() => game.Data.SpecialOrders.LastRefreshedSpecialOrdersTime.Value = refresh);
            return orders.Values[0].RefreshCooldown;
        }
        // A minute before today's midnight is yesterday, so new orders are already due.
        Assert.True(CooldownAfter(now.Date.AddSeconds(-60)) <= TimeSpan.Zero);
        // What counts is the next midnight, not 24 hours from the last refresh: at 15:00 nine
        // hours are left.
        Assert.Equal(now.Date + TimeSpan.FromHours(24) - now, CooldownAfter(now));
    }

    [Fact]
    public void A_fight_is_paid_with_a_ticket()
    {
        var order = orders.Values[0];
        Assert.Equal(SpecialOrderFightAvailability.NotEnoughCurrency("Boss_Ticket", 1), order.FightAvailability);
        game.Earn("Boss_Ticket", 1);
        Assert.Equal(SpecialOrderFightAvailability.Available(), order.FightAvailability);
        // The rows also ask for 0 Gems, and a price of zero is left out of the list.
        Assert.Equal([new("Boss_Ticket", 1)], order.FightPrice);
    }

    /// <summary>
    /// At level 2 the Kits row pays once for each level reached, a kit and an item each time. Late
    /// starts at level 5 and Lost has no reward row, so neither adds anything. An unknown location
    /// gives a single drop with the key none.
    /// </summary>
    [Theory]
    [InlineData("Roof", 0, "")]
    [InlineData("Roof", 2, "Repair_Kit item Repair_Kit item")]
    [InlineData("Nowhere", 2, "none")]
    public void Each_level_that_was_reached_brings_something(string location, int level, string found)
    {
        game.Change(() => game.Data.Locations.Get("Roof").Level.Value = level);
        var drops = game.Host.World.Execute(new GetSpecialOrderRewardCommand(location), default(IReadOnlyList<Drop>)!);
        Assert.Equal(found, string.Join(' ', drops.Select(drop => drop.ItemTypeIs("item") ? "item" : drop.ItemKey)));
    }

    string Draw(int amount)
    {
        game.Execute(new MarkSpecialOrdersAvailableForSelectionCommand(amount));
        return string.Join(' ', orders.Values.Where(order => order.AvailableForSelection).Select(order => order.Key));
    }

    /// <summary>
    /// The doubled braces fill in values, while the single ones around the price stay as text. The
    /// blank last line ends the row with a line break, so that rows can be joined and the next one
    /// starts on its own line.
    /// </summary>
    static string WriteOrder(string key, string more = "") =>
        $$"""
        ---
        key: "{{key}}"
        {{more}}
        fight_price: {Boss_Ticket: "1", Gems: "0"}
        location_key: "Roof"
        boss_key: "{{Boss}}"
        boss_skills_keys: []
        special_orders_reward_keys: ["Kits", "Late", "Lost"]
        order_weight: 1

        """;
}
