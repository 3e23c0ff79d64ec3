/*
 * Checks what the end of a fight changes: balances, counts of victories and defeats, the drawn
 * map, the tower level and tickets. The base class has already entered Street, so a test ends that
 * fight or visits another location first. GetDrops tells the rewards without paying them, and the
 * tests compare its answer with the balances after CompleteLocationCommand or
 * DefeatLocationCommand. Jump serves the last test, which wins missions through a cheat instead of
 * fights.
 */
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Locations;

public class LocationEndTests() : BattleTestBase(
    LocationRows.Write("Street",
        """currency_rewards: {Bucks: "1000", Gems: "50"}""", """victory_drops: [{type: "currency", currency: "Protein", min: 1, max: 1000000}]""",
        """campaign_key: "Desert" """)
    + LocationRows.Write("Second", "level_number: 2", """campaign_key: "Desert" """, """currency_rewards: {Bucks: "10"}""")
    + LocationRows.Write("Third", "level_number: 3", """campaign_key: "Desert" """)
    + LocationRows.Write("Tower", """scene_type: "Tower" """, """currency_rewards: {Bucks: "7"}""")
    + LocationRows.Write("Order", """scene_type: "SpecialOrders" """, """level_timer: "60" """),
    ("special_orders", """
        ---
        key: "Ghostly"
        location_key: "Order"
        boss_key: "Ghost"
        fight_price: {Boss_Ticket: "2"}
        boss_skills_keys: []
        special_orders_reward_keys: ["Chest"]
        order_weight: 1
        """),
    ("special_orders_rewards", """
        ---
        key: "Chest"
        target_level: 1
        rarity: "Common"
        """))
{
    [Fact]
    public void Players_get_what_they_were_shown()
    {
        // Protein is drawn from 1 to 1000000, so equal lists before and after the victory show
        // that the draw is kept and not repeated for the payment.
        var shown = GetDrops("Street", isCompleted: true);
        Game.Execute(new CompleteLocationCommand("Street"));
        Assert.Equal(shown, GetDrops("Street", isCompleted: true));
        // The order matters: victory_drops come first, then currency_rewards in the order of their
        // row.
        Assert.Equal(shown.Select(drop => drop.BigDoubleAmount), new[] { "Protein", "Bucks", "Gems" }.Select(Game.Balance));

        // Cleanup forgets the kept draw, so the next question draws anew; the wide range makes the
        // same amount very unlikely.
        Game.Execute(new CleanupLocationCommand());
        Assert.NotEqual(shown, GetDrops("Street", isCompleted: true));
    }

    /// <summary>
    /// Shares of the 1000 Bucks for a victory: 40 after no earlier defeat, 199 after four, and 400
    /// after ten, where it stops growing.
    /// </summary>
    [Theory]
    [InlineData(0, 40)]
    [InlineData(4, 199)]
    [InlineData(10, 400)]
    [InlineData(50, 400)]
    public void A_defeat_pays_more_the_more_there_were(int before, int bucks)
    {
        Game.Change(() => Street.Data.Defeats.Value = before);
        Game.Execute(new DefeatLocationCommand("Street"));
        Assert.Equal((bucks, 0, before + 1), (Game.Balance("Bucks"), Game.Balance("Gems"), Street.Data.Defeats.Value));
        // Defeats has gone up by now, yet the amount is still the one that was paid. Single also
        // proves that no Gems are offered.
        Assert.Equal(bucks, GetDrops("Street", isCompleted: false).Single().BigDoubleAmount);
    }

    [Fact]
    public void Rewards_that_wait_to_be_opened_go_on_waiting()
    {
        // The three queued Gems must stay in Data.Drops while the victory pays its own 10 Bucks; a
        // payment that emptied the whole queue would show up as 3 Gems.
        Game.Execute(new QueueDropCommand(Drop.BigDouble("currency", "Gems", 3), DropSourceType.Ads, "", ""));
        Visit("Second");
        Game.Execute(new CompleteLocationCommand("Second"));
        Assert.Equal((10, 0, 1), (Game.Balance("Bucks"), Game.Balance("Gems"), Game.Data.Drops.Dict.Count));
    }

    [Fact]
    public void A_victory_counts_and_draws_a_new_map_and_a_defeat_does_neither()
    {
        // Sets Generated, so that the test can see the defeat keep the map and the victory drop
        // it.
        Game.Execute(new GenerateLocationCommand("Street", 3, 3, 3));
        Game.Execute(new DefeatLocationCommand("Street"));
        Assert.Equal((true, 0), (Street.Data.Generated.Value, Street.Data.Completed.Value));
        Game.Execute(new CompleteLocationCommand("Street"));
        Assert.Equal((false, 1), (Street.Data.Generated.Value, Street.Data.Completed.Value));

        int Count(IntGamePropertyName name) => Game.Get<GamePropertiesModel>().Get(name);
        // A defeat and a victory have ended the same visit, and together they make one start and
        // one completion.
        Assert.Equal(1, Count(Domain.GameProperties.Ints.CampaignMissionStartCount));
        Assert.Equal(1, Count(Domain.GameProperties.Ints.CampaignMissionCompleteCount));
    }

    [Fact]
    public void A_tower_pays_for_victories_only_and_leads_on()
    {
        Visit("Tower");
        // The level is read before the fights, so the test holds whatever level a new game begins
        // with.
        var floor = Game.Data.EndlessTowers.Level.Value;
        Game.Execute(new DefeatLocationCommand("Tower"));
        Assert.Equal((0, floor), (Game.Balance("Bucks"), Game.Data.EndlessTowers.Level.Value));
        Game.Execute(new CompleteLocationCommand("Tower"));
        Assert.Equal((7, floor + 1), (Game.Balance("Bucks"), Game.Data.EndlessTowers.Level.Value));
    }

    /// <summary>
    /// The fight_price is 2: five tickets leave 3, and a single ticket is taken without going below
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(5, 3)]
    [InlineData(1, 0)]
    public void A_special_order_costs_what_is_left_at_most(int held, int left)
    {
        Game.Earn("Boss_Ticket", held);
        Visit("Order");
        // Raises the level to 1 so that its return to 0 after the victory can be seen. Completed
        // stays 0 for an order, unlike for a campaign mission.
        Game.Execute(new IncrementLocationLevelCommand("Order"));
        Assert.Equal(1, Street.LevelNumber);
        Game.Execute(new CompleteLocationCommand("Order"));
        Assert.Equal((left, 0, 0), (Game.Balance("Boss_Ticket"), Street.LevelNumber, Street.Data.Completed.Value));
    }

    /// <summary>
    /// Both cases fit three new tickets and a limit of five: 1 + 3 is 4, while 4 + 3 stops at 5.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(4, 5)]
    public void New_tickets_fill_up_to_the_limit(int held, int then)
    {
        Game.Earn("Boss_Ticket", held);
        Game.Execute(new RefreshSpecialOrdersCommand());
        Assert.Equal(then, Game.Balance("Boss_Ticket"));
    }

    [Fact]
    public void A_tester_jumps_forward_over_missions_that_are_won_on_the_way()
    {
        // Missions 1 and 2 are won on the way and pay 1000 + 10 Bucks; mission 3 is only reached,
        // so it stays open.
        Jump(3);
        Assert.Equal([1, 1, 0], Game.Get<CampaignsModel>().Current!.Locations.Select(mission => mission.Data.Completed.Value));
        Assert.Equal((1010, true), (Game.Balance("Bucks"), Game.Get<NavigationModel>().HubRequested));

        // Mission 2 is already won and mission 9 does not exist, so both jumps are refused with an
        // error.
        Jump(2);
        Jump(9);
        Assert.Equal(["Location was completed before", "Location with level number - 9 not found"], Game.Errors);
    }

    void Jump(int mission)
    {
        // The cheat command takes no argument and finds its target in this property, which must
        // therefore be set first.
        Game.Execute(new SetIntGamePropertyCommand(Domain.GameProperties.Ints.JumpMissionNumber, mission));
        Game.Execute(new JumpToMissionCheatCommand());
    }

    IReadOnlyList<Drop> GetDrops(string location, bool isCompleted) =>
        Game.Host.World.Execute(new GetLocationDropCommand(location, isCompleted), default(IReadOnlyList<Drop>)!);
}
