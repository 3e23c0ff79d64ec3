/*
 * Checks which endless tower is selected and what its floors pay, using two towers of its own that
 * share one location. The constructor takes the model from a game that has already begun, and the
 * tests then drive it through commands and read Current, CurrencyRewards and the level.
 */
using Game.Domain.EndlessTowers;
using Game.Domain.Tests.Locations;

namespace Game.Domain.Tests.EndlessTowers;

public sealed class EndlessTowerTests : IDisposable
{
    /// <summary>
    /// The closed tower comes first, so simply taking the first row would fail the test.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("locations", LocationRows.Write("Well", """scene_type: "Tower" """)),
        ("endless_towers",
            """
            ---
            key: "Closed"
            location_key: "Well"
            unlock_condition: "FALSE"
            currency_drops: {}
            ---
            key: "Open"
            location_key: "Well"
            currency_drops: {Protein: "2 * levelNumber", Steroids: "isMultipleTenLevel"}
            """)).Begin();

    readonly EndlessTowersModel towers;

    public EndlessTowerTests() => towers = game.Get<EndlessTowersModel>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_climb_is_in_an_open_tower_once_there_are_towers_at_all()
    {
        // With the BASE_DEFENCE tutorial not yet completed, selecting leaves Current null; after
        // the change below, the same command finds the open tower.
        game.Execute(new SelectEndlessTowerCommand());
        Assert.Null(towers.Current);

        game.Change(() => game.Data.Tutorials.Get(CoreConstants.Tutorials.BASE_DEFENCE).IsCompleted.Value = true);
        game.Execute(new SelectEndlessTowerCommand());
        Assert.Equal("Open", towers.Current?.Key);
        game.Execute(new UnSelectEndlessTowersCommand());
        Assert.Null(towers.Current);
    }

    [Fact]
    public void Every_tenth_floor_pays_more()
    {
        var tower = towers.Get("Open");
        // On floor 1 the formula gives 2 * 1 = 2 Protein. Steroids come to 0 there and are left
        // out of the list.
        Assert.Equal([new("Protein", 2)], tower.CurrencyRewards);
        // Nine floors up from 1 is floor 10, where Protein is 2 * 10 = 20 and the condition counts
        // as 1 for Steroids. The towers are configured again before the rewards are read.
        game.Execute(new MoveNextEndlessTowerCommand(9));
        game.Execute(new InitialConfigureEndlessTowersCommand());
        Assert.Equal([new("Protein", 20), new("Steroids", 1)], tower.CurrencyRewards);
        Assert.Equal(10, tower.TowerLocation.LevelNumber);
    }
}
