using Engine.Hosting;
using Game.UI.Widgets.Alerts;

namespace Game.UI.Flows.App;

sealed class AppQuitFlowRunner(GameHost host) : IFlowRunner<AppQuitFlow>
{
    public async Task Execute(FlowContext context, AppQuitFlow flow)
    {
        if (await context.RootNavigator.Alert(AlertDialogWidget.YesNo("QUIT_GAME")))
            host.Lifecycle.RequestQuit();
    }
}
