using Engine.Hosting;
using Game.UI.Widgets.Alerts;

namespace Game.UI.Flows.App;

sealed class AppQuitFlowRunner(GameHost host, IUserDataService saves) : IFlowRunner<AppQuitFlow>
{
    public async Task Execute(FlowContext context, AppQuitFlow flow)
    {
        // The question says whether the game is saved, so that is tried first.
        saves.SaveUserData();
        if (await context.RootNavigator.Alert(AlertDialogWidget.YesNo(saves.IsSaveFailing ? "QUIT_UNSAVED" : "QUIT_GAME")))
            host.Lifecycle.RequestQuit();
    }
}
