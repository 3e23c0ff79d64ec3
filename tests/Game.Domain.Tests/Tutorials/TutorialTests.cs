/*
 * Follows tutorial steps from active to completed, using three rows written for the purpose. The
 * constructor configures locations and then tutorials, and only afterwards takes the model the
 * tests read. Progress is made either by commands or by raising a location's Completed count in
 * the saved data.
 */
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Tutorials;

namespace Game.Domain.Tests.Tutorials;

public sealed class TutorialTests : IDisposable
{
    /// <summary>
    /// Cover belongs to one battle, Shop waits for Cover and can never complete by its own
    /// condition, and Tower depends on a won endless tower.
    /// </summary>
    readonly PlayedGame game = new(("tutorials", """
        ---
        key: "Cover"
        placement: "Location"
        active_location: "Mission_1_1"
        ---
        key: "Shop"
        placement: "Hub"
        condition_expression: "Cover_completed"
        complete_condition: "FALSE"
        ---
        key: "Tower"
        placement: "Hub"
        complete_condition: "endless_towers_completed"
        """));
    readonly TutorialsModel tutorials;

    public TutorialTests()
    {
        game.Execute(new InitialConfigureLocationsCommand());
        game.Execute(new InitialConfigureTutorialCommand());
        tutorials = game.Get<TutorialsModel>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_step_of_a_battle_comes_back_until_the_battle_is_won()
    {
        var cover = tutorials.Get("Cover");
        Assert.False(cover.IsActive);
        game.Execute(new RequestEnterLocationCommand("Mission_1_1"));
        game.Execute(new SyncLocationCommand());
        Assert.True(cover.IsActive);

        game.Execute(new FinishLocationTutorialCommand("Cover"));
        Assert.False(cover.IsActive);
        // Clearing the flag by hand brings the step back, which shows that finishing it in a
        // battle is not the same as completing it.
        cover.FinishedAtLocation = false;
        Assert.True(cover.IsActive);

        Assert.False(cover.CanBeCompleted);
        // Cover has no complete_condition; a win at its active_location is what lets it complete.
        game.Change(() => game.Data.Locations.Get("Mission_1_1").Completed.Value++);
        Assert.True(cover.CanBeCompleted);
    }

    [Fact]
    public void A_finished_step_opens_the_next_and_is_reported_once()
    {
        var shop = tutorials.Get("Shop");
        Assert.False(shop.IsActive);
        game.Execute(new CompleteTutorialCommand("Cover"));
        Assert.True(shop.IsActive);

        // Completing Cover again logs an error but sends no second event, and an unknown key
        // leaves neither. The frame has to run before the events are read.
        game.Execute(new CompleteTutorialCommand("Cover"));
        game.Execute(new CompleteTutorialCommand("Nothing"));
        game.Host.Frame();
        Assert.Equal(["tutorial_step_complete"], game.Events);
        Assert.Equal(["Tutorial - Cover was completed before!"], game.Errors);
    }

    [Fact]
    public void Conditions_of_steps_know_whether_a_tower_was_ever_won()
    {
        Assert.False(tutorials.Get("Tower").CanBeCompleted);
        game.Change(() => game.Data.Locations.Get("EndlessTowerUnitTypes1").Completed.Value++);
        Assert.True(tutorials.Get("Tower").CanBeCompleted);
    }
}
