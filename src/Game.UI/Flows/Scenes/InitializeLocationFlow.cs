using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Teams;
using Game.UI.Flows.Hub;
using Velmora.GameProperties;

namespace Game.UI.Flows.Scenes;

/// <summary>Makes the current location and its team ready for a battle.</summary>
public readonly record struct InitializeLocationFlow : IFlow;

sealed class InitializeLocationFlowRunner(LocationsModel locations, TeamsModel teams) : IFlowRunner<InitializeLocationFlow>
{
    public async Task Execute(FlowContext context, InitializeLocationFlow flow)
    {
        // The hub sees to the teams with fixed heroes too, but a game may begin with their mission.
        await context.InitiateFlow(new CheckAlwaysEquipTeamsFlow());
        // From a mission's card the player can't start without a team. A tester's shortcut can, so the team is filled here.
        if (locations.Current is { } location && !teams.Get(location.Team).TeamIsComplete)
            context.Execute(new EquipBestTeamCommand(location.Team));
        context.Execute(new InitializeLocationCommand());
        context.Execute(new InitializeLocationHeroesCommand());
        context.Execute(new SyncGamePropertiesCommand());
    }
}
