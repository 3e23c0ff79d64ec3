/*
 * Checks how the power and fight time of the player's location turn into the strength of enemies,
 * the worth of splash damage and the units on the map. Scaling is looked up on each read and so
 * follows Visit. Spawned units use the power that was fixed when the battle was set up, while the
 * model of a kind changes with the current location.
 */
using Game.Domain.Locations;
using Game.Domain.Units;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Locations;

public class LocationScalingTests() : BattleTestBase(
    LocationRows.Write("Street", """level_power: "2" """, "target_fight_time: 30", "max_spawn_count: 10", "spawns: {Civilian: 0, Pair: 0, Gate: 0}")
    + LocationRows.Write("Yard", """level_power: "5000000" """, "max_spawn_count: 3", "spawns: {Civilian: 0}"))
{
    LocationScalingModel Scaling => Game.Get<LocationsScalingModel>().Current!;

    [Fact]
    public void Enemies_are_as_strong_as_the_location_was_when_the_battle_began()
    {
        var soldier = Spawn(Soldier);
        Game.Execute(new SetFloatGamePropertyCommand(Domain.GameProperties.Float.LevelPowerAddition, 1));
        // The addition would make the power 3, but soldiers spawned before and after it both have
        // 100 * 2 health.
        Assert.Equal((2, 200, 200), (Scaling.SessionLevelPower, soldier.MaxHealth, Spawn(Soldier).MaxHealth));
        Assert.Equal(2, Game.Get<LocationsScalingModel>().LocationUnitHealth);
        // Twice the estimated health of 1, over a fight of 30 seconds.
        Assert.Equal(60, Scaling.PlayerTotalEstimateDamage);

        // Takes the power anew, now 2 + 1, hence 300.
        Game.Execute(new InitializeLocationCommand());
        Assert.Equal(300, Spawn(Soldier).MaxHealth);
    }

    [Fact]
    public void Kinds_of_enemies_follow_the_location_where_the_player_is()
    {
        var kind = Game.Get<UnitsModel>().Get(Soldier);
        Assert.Equal(200, kind.MaxHealth);
        Visit("Yard");
        Assert.Equal(500_000_000, kind.MaxHealth);
        // Without a saved location no multiplier applies.
        Game.Change(() => Game.Data.CurrentLocation.Value = null);
        Assert.Equal(100, kind.MaxHealth);
    }

    [Theory]
    [InlineData("Street", 0.8353)]
    [InlineData("Yard", 2.2513)]
    public void Damage_to_several_is_worth_more_the_further_the_player_is(string location, double worth)
    {
        Visit(location);
        Assert.Equal(worth, Scaling.SplashCoef.ToDoubleUnsafe(), 4);
    }

    [Fact]
    public void The_map_shows_who_waits_and_fills_up_with_soldiers()
    {
        // Civilian adds no key of its own: in the Yard, where it is the only group, just the three
        // soldiers are left.
        Assert.Equal(["Twin", "Gate", "Gate", Soldier, Soldier, Soldier], Scaling.MapUnitsKeys);
        Visit("Yard");
        Assert.Equal([Soldier, Soldier, Soldier], Scaling.MapUnitsKeys);
    }

    [Fact]
    public void A_location_that_a_new_version_has_lost_does_not_stop_an_old_game()
    {
        Game.Change(() => Game.Data.CurrentLocation.Value = "Atlantis");
        Assert.Equal(("Street", "Street"), (Street.Key, Scaling.Key));
        // Both models fall back to the first location, yet the error is logged once.
        Assert.Equal(["The saved location 'Atlantis' does not exist"], Game.Errors);
    }
}
