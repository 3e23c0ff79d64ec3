using Engine.Hosting;
using Game.Domain.Navigation;
using Velmora;

namespace Game.UI.Flows.Battle;

/// What a mission of the campaign needs in every update.
public readonly record struct AppUpdateLocationFlow : IFlow;

sealed class AppUpdateLocationFlowRunner(GameHost host, NavigationModel navigation) : IFlowRunner<AppUpdateLocationFlow>
{
    public async Task Execute(FlowContext context, AppUpdateLocationFlow flow)
    {
        // These flows wait in the battle's time. Begun in a pause, they would keep the pause menu from leaving.
        if (host.Clock.IsPaused || navigation.HubRequested)
            return;

        await context.InitiateFlow(new UnselectDeadHeroFlow());
        await context.InitiateFlow(new ProcessSkillCastRequestsFlow());
        await context.InitiateFlow(new CheckGameOverFlow());
    }
}
