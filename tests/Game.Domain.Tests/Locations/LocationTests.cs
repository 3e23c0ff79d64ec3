/*
 * Checks what a location model works out from its row, the saved data and the game properties:
 * counts, power, timers, rewards, team and map. The constructor configures the locations but
 * enters no battle, so each test starts before the first visit and moves on through commands or
 * game.Change. Lists of expected values follow the order of the rows: Street, Yard, Tower, Order,
 * Puzzle, Gate. A row that is added or moved changes them.
 */
using Game.Domain.Locations;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.Domain.Tests.Locations;

public sealed class LocationTests : IDisposable
{
    readonly PlayedGame game = new(
        ("locations",
            LocationRows.Write("Street", "spawn_count: 20", "boss_order: 10", "boss_coef: 5", "level_number: 7",
                """level_power: "levelNumber / 35" """, """currency_rewards: {Gems: "mission - 1", Bucks: "100 * levelNumber"}""")
            + LocationRows.Write("Yard", "spawn_count: 20", "boss_order: 20", "boss_coef: 5", """custom_team: "Tutorial_Team_4" """)
            + LocationRows.Write("Tower", """scene_type: "Tower" """, """level_power: "endless_tower_power" """, """level_timer: "60 + levelNumber" """)
            + LocationRows.Write("Order", """scene_type: "SpecialOrders" """, """level_power: "1 + levelNumber" """, """level_timer: "60" """)
            + LocationRows.Write("Puzzle", """scene_type: "StealthPuzzle" """, "selected_near: 7")
            + LocationRows.Write("Gate", "spawn_count: 20", "boss_order: 10", "boss_coef: 5", "spawns: {Gunner_Infantry: 0, Bulwark: 2, Desert_1_Bulwark: 10}")),
        ("properties",
            """
            ---
            key: "endless_tower_power"
            properties_list: [3, 5, 8]
            """));
    /// <summary>
    /// Fetched once for the whole test; the models in it work out their values on reading, so later
    /// changes of data and properties show up here.
    /// </summary>
    readonly LocationsModel locations;

    public LocationTests()
    {
        game.Execute(new InitialConfigureLocationsCommand());
        locations = game.Get<LocationsModel>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A boss with a boss_coef of 5 hides four places. Street has one, 20 - 4 = 16; Gate has two,
    /// at 2 and 10, 20 - 8 = 12; in the Yard the boss_order of 20 lies behind the last enemy, so
    /// nothing is taken off.
    /// </summary>
    [Theory]
    [InlineData("Street", 20, 16)]
    [InlineData("Gate", 20, 12)]
    [InlineData("Yard", 20, 20)]
    public void A_boss_counts_for_several_enemies_but_the_player_sees_one(string key, int enemies, int shown)
    {
        var location = locations.Get(key);
        Assert.Equal((enemies, shown), (location.GlobalSpawnCount, location.GlobalNormalizedSpawnCount));
    }

    [Fact]
    public void The_enemies_grow_with_the_number_that_the_player_reads()
    {
        (int, BigDouble) Read(string key) => (locations.Get(key).LevelNumber, locations.Get(key).LevelPower);
        // Street's 7 / 35 is 0.2 and gets raised to 1. Tower takes the first number of its list at
        // level 0, and Order has 1 + 0.
        Assert.Equal([(7, 1), (0, 3), (0, 1)], new[] { "Street", "Tower", "Order" }.Select(Read));

        game.Change(() =>
        {
            game.Data.EndlessTowers.Level.Value = 9;
            game.Data.Locations.Get("Order").Level.Value = 2;
        });
        game.Execute(new SetFloatGamePropertyCommand(Domain.GameProperties.Float.LevelPowerAddition, 1));
        // The addition comes before the lower limit: 0.2 + 1 is 1.2, not 2. Tower's level 9 lies
        // past the end of its list, so the last number, 8, counts, plus 1. Order has 1 + 2 + 1.
        Assert.Equal([(7, 1.2), (9, 9), (2, 4)], new[] { "Street", "Tower", "Order" }.Select(Read));
    }

    [Fact]
    public void Enemies_come_until_they_are_used_up_or_the_time_is()
    {
        int[] Read() => [.. locations.Values.Select(location => location.RemainingUnits)];
        // Tower and Order have no time on their counters yet, so nobody is left to come there.
        Assert.Equal([20, 20, 0, 0, 10, 20], Read());

        foreach (var location in locations.Values)
            (location.LevelTimeCounter, location.CurrentSpawnCount) = (location.LevelTimer, 4);
        // With time on the counter a tower never runs out of enemies and an order has its one
        // boss, whatever the spawn count of 4 says. The others subtract it from their spawn_count.
        Assert.Equal([16, 16, int.MaxValue, 1, 6, 16], Read());
        Assert.Equal([false, false, true, true, false, false], locations.Values.Select(location => location.ShowTimer));
        Assert.Equal(60, locations.Get("Tower").LevelTimer);
    }

    /// <summary>
    /// Mission is 1, so the Gems come to 0 and are left out, while 100 * 7 Bucks stay.
    /// </summary>
    [Fact]
    public void A_reward_of_nothing_is_none() =>
        Assert.Equal([new("Bucks", 700)], locations.Get("Street").CurrencyRewards);

    /// <summary>
    /// Only the Yard has a custom_team; the others get theirs from scene_type.
    /// </summary>
    [Fact]
    public void The_team_is_that_of_the_kind_of_mission_unless_the_mission_names_one() => Assert.Equal(
        ["Campaign_Team", "Tutorial_Team_4", "Endless_Tower_Team", "Special_Order_Team", "Sniper_Team", "Campaign_Team"],
        locations.Values.Select(location => location.Team));

    [Fact]
    public void The_player_is_at_the_first_location_until_they_have_been_somewhere()
    {
        Assert.Equal("Street", locations.Current?.Key);
        // Current falls back to the first row, but IsCurrent goes by the saved location, and none
        // is saved yet.
        Assert.False(locations.Current?.IsCurrent);
        game.Change(() => game.Data.CurrentLocation.Value = "Order");
        Assert.Equal("Order", locations.Current?.Key);
        Assert.True(locations.Current?.IsCurrent);
    }

    [Fact]
    public void The_game_begins_in_a_mission_until_it_is_won_or_the_tutorial_is_skipped()
    {
        var street = locations.Get("Street");
        Assert.True(street.EnterAtStartup);
        game.Execute(new SetBoolGamePropertyCommand(Domain.GameProperties.Booleans.SkipTutorial, true));
        Assert.False(street.EnterAtStartup);
        // Takes the skipping back, so that the victory alone is the reason for the last result.
        game.Execute(new SetBoolGamePropertyCommand(Domain.GameProperties.Booleans.SkipTutorial, false));
        game.Change(() => street.Data.Completed.Value++);
        Assert.False(street.EnterAtStartup);
    }

    [Fact]
    public void The_map_of_a_location_stays_the_same_until_it_is_drawn_anew()
    {
        var street = locations.Get("Street");
        var maps = new HashSet<(int, int, int)>();
        for (var visit = 0; visit < 100; visit++)
        {
            Generate("Street", 3, 2, 0);
            var map = (street.Near, street.Mid, street.Far);
            // Generated is set by now, so the second call must leave the map alone.
            Generate("Street", 3, 2, 0);
            Assert.Equal(map, (street.Near, street.Mid, street.Far));
            maps.Add(map);
            // Allows the next round to draw again.
            game.Change(() => street.Data.Generated.Value = false);
        }
        // Three near, two mid and one far choice make 3 * 2 * 1 = 6 maps. If the draws are even, a
        // hundred rounds miss one of them less than once in a million runs.
        Assert.Equal(6, maps.Count);

        Generate("Puzzle", 3, 1, 1);
        // The row asks for 7, but there are only three, so the last index, 2, is taken.
        Assert.Equal(2, locations.Get("Puzzle").Near);
    }

    void Generate(string key, int near, int mid, int far) => game.Execute(new GenerateLocationCommand(key, near, mid, far));
}
