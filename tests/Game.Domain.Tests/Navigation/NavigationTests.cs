/*
 * Checks the commands by which the player moves between hub and missions, and the switch for the
 * performance graph. A request just notes where to go, in NavigationModel or in the saved
 * TargetLocation, and SyncLocationCommand turns the noted mission into the current location.
 */
using Game.Domain.Navigation;
using Velmora;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Navigation;

public sealed class NavigationTests : IDisposable
{
    readonly PlayedGame game = new();
    readonly NavigationModel navigation;

    public NavigationTests() => navigation = game.Get<NavigationModel>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_way_back_to_the_hub_cancels_the_way_to_a_mission_and_keeps_the_chosen_tab()
    {
        game.Execute(new RequestHubTabCommand("Heroes"));
        game.Execute(new RequestEnterLocationCommand("Mission_1_1"));
        // Null names no tab here, so the earlier wish for Heroes stays. In RequestHubTabCommand
        // below, null clears the wish.
        game.Execute(new RequestEnterHubCommand(null));
        Assert.Equal((true, "Heroes", null), (navigation.HubRequested, navigation.RequestedHubTab, game.Data.TargetLocation.Value));
        Assert.True(App.Current.FlowContext.AppUpdateFlowRequested);

        game.Execute(new RequestEnterHubCommand("EndlessTower"));
        Assert.Equal("EndlessTower", navigation.RequestedHubTab);
        game.Execute(new RequestHubTabCommand(null));
        Assert.Null(navigation.RequestedHubTab);
    }

    [Fact]
    public void Where_the_player_wanted_to_go_is_where_they_are_after_the_journey()
    {
        game.Execute(new RequestEnterLocationCommand("Mission_1_1"));
        Assert.Null(navigation.CurrentLocation);
        // Moves the target to CurrentLocation and empties it, so the same journey isn't asked for
        // twice.
        game.Execute(new SyncLocationCommand());
        Assert.Equal(("Mission_1_1", null), (navigation.CurrentLocation, game.Data.TargetLocation.Value));
    }

    [Fact]
    public void Only_the_first_visit_to_the_hub_is_reported()
    {
        game.Execute(new RegisterHubEnterCommand());
        game.Execute(new RegisterHubEnterCommand());
        game.Host.Frame();
        // Two visits were registered before the frame, and one event comes of them.
        Assert.Equal(["hub_entered_first_time"], game.Events);
    }

    [Fact]
    public void The_performance_graph_follows_its_setting_when_it_is_told()
    {
        var graph = game.Get<PerformanceGraph>();
        game.Execute(new SetBoolGamePropertyCommand(SettingsGameProperties.FrameRateCounter, true));
        // The setting alone changes nothing on the graph. It is read when the update command is
        // executed.
        Assert.False(graph.IsShown);
        game.Execute(new UpdatePerformanceGraphStateCommand());
        Assert.True(graph.IsShown);
    }
}
