/*
 * Checks which enemy SelectUnitCommand picks and how the counters of a location move with it. Each
 * selection may advance CurrentSpawnCount, and the place in the line decides who comes next, so
 * the number and order of Select calls matter in every test here. Select asks for the location
 * where the player is, so Visit has to come first when a test is about another one than Street.
 */
using Game.Domain.Locations;
using Game.Domain.Units;
using Velmora;

namespace Game.Domain.Tests.Locations;

public class EnemySelectionTests() : BattleTestBase(
    LocationRows.Write("Street", "spawn_count: 10", "boss_order: 5", "boss_coef: 4", "spawns: {Gunner_Infantry: 0, Gate: 5, Pair: 3}")
    + LocationRows.Write("Crowd", "spawns: {Pair: 0}")
    + LocationRows.Write("Tower", """scene_type: "Tower" """, "max_spawn_count: 3", "boss_coef: 2", "spawns: {Gunner_Infantry: 0}")
    + LocationRows.Write("Order", """scene_type: "SpecialOrders" """, """level_timer: "60" """, "spawns: {Gunner_Infantry: 0}"),
    ("special_orders", """
        ---
        key: "Ghostly"
        location_key: "Order"
        boss_key: "Ghost"
        boss_skills_keys: []
        special_orders_reward_keys: []
        order_weight: 1
        """))
{
    [Fact]
    public void A_group_with_a_place_in_the_line_comes_then_and_only_then()
    {
        // ToArray runs the seven selections once; a lazy sequence would select again at each
        // reading and move the line on.
        var comers = Enumerable.Range(0, 7).Select(_ => Select()).ToArray();
        Assert.Equal([Soldier, Soldier, Soldier, "Twin", Soldier], comers[..5]);
        Assert.Contains(comers[5], new[] { "Gate", "Giant" });
        // Five ordinary enemies bring the count to 5, the boss adds its boss_coef of 4 and the
        // last soldier 1, which makes 10 of 10.
        Assert.Equal((Soldier, 10, 0), (comers[6], Street.CurrentSpawnCount, Street.RemainingUnits));
    }

    [Fact]
    public void A_group_that_is_used_up_stays_away_until_the_next_battle()
    {
        Visit("Crowd");
        // Pair has a max_spawn of 2, so the third call finds nobody, logs the error and falls back
        // to the soldier.
        Assert.Equal(["Twin", "Twin", Soldier], new[] { Select(), Select(), Select() });
        Assert.Equal(["No appropriate unit found"], Game.Errors);
        Game.Execute(new CleanupLocationUnitsCommand());
        Assert.Equal("Twin", Select());
    }

    [Fact]
    public void A_tower_begins_its_line_anew()
    {
        Visit("Tower");
        // The third selection reaches max_spawn_count, 3, and the count goes back to 0 instead.
        Assert.Equal([1, 2, 0, 1], Enumerable.Range(0, 4).Select(_ =>
        {
            Select();
            return Street.CurrentSpawnCount;
        }));
    }

    [Fact]
    public void A_special_order_is_about_its_boss()
    {
        Visit("Order");
        Assert.Equal("Ghost", Select());
        Assert.Equal(0, Street.CurrentSpawnCount);
    }

    /// <summary>
    /// Gate is a boss and counts boss_coef, 4, but shows as one kill. The conjured Ghost counts for
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(Soldier, 1, 1)]
    [InlineData("Gate", 4, 1)]
    [InlineData("Ghost", 0, 0)]
    public void Falls_count_until_someone_rises_again(string kind, int kills, int shown)
    {
        var unit = Spawn(kind);
        Game.Execute(new UpdateLocationCountersCommand(unit.Guid));
        Assert.Equal((kills, shown), (Street.CurrentKillCount, Street.CurrentNormalizedKillCount));
        // Riders are children of the unit, and their falls leave the count as it was.
        foreach (var rider in unit.ChildGuids)
            Game.Execute(new UpdateLocationCountersCommand(rider));
        Assert.Equal(kills, Street.CurrentKillCount);

        // For Ghost there is no kill to take back, and the count must stay at 0 rather than drop
        // below it.
        Game.Execute(new TakeBackLocationKillCommand(unit.Guid));
        Assert.Equal((0, 0), (Street.CurrentKillCount, Street.CurrentNormalizedKillCount));
    }

    string Select() => Game.Host.World.Execute(new SelectUnitCommand(Street.Key), default(string))!;
}
