using Engine.Ecs;
using Game.Domain.Teams;

namespace Game.UI.Flows.Heroes;

/// With a way to start, the screen has a button for it.
public readonly record struct OpenTeamMenuFlow(string TeamKey, Action? OnStart = null) : IFlow;

sealed class OpenTeamMenuFlowRunner : IFlowRunner<OpenTeamMenuFlow>
{
    public Task Execute(FlowContext context, OpenTeamMenuFlow flow) => context.RootNavigator.PushTeamScreenMenu(flow.TeamKey, flow.OnStart);
}

static class TeamMenu
{
    /// Begins a battle. A team without anybody is put together first, if the player may do that.
    internal static void SetOut(this World world, TeamModel team, Action start)
    {
        if (team.TeamIsComplete || !team.CanEdit)
            start();
        else
            world.InitiateFlow(new OpenTeamMenuFlow(team.Key, start));
    }
}
