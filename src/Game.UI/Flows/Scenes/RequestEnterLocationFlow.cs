/*
 * Checks a request to enter a location and passes it on; the loading is left to
 * CheckSceneChangeFlow. An unknown key or an incomplete team ends the flow quietly.
 */
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Teams;

namespace Game.UI.Flows.Scenes;

/// <summary>Sends the location's team into it, if there is anybody to send.</summary>
public readonly record struct RequestEnterLocationFlow(string LocationKey) : IFlow;

sealed class RequestEnterLocationFlowRunner(LocationsModel locations, TeamsModel teams) : IFlowRunner<RequestEnterLocationFlow>
{
    public Task Execute(FlowContext context, RequestEnterLocationFlow flow)
    {
        if (!locations.TryGet(flow.LocationKey, out var location))
            return Task.CompletedTask;

        // A special order's level is set before the request, and even when the team then turns out
        // to be incomplete.
        if (location.IsSpecialOrder)
            context.Execute(new SetLocationLevelCommand(location.Key, 0));
        if (teams.Get(location.Team).TeamIsComplete)
            context.Execute(new RequestEnterLocationCommand(location.Key));
        return Task.CompletedTask;
    }
}
