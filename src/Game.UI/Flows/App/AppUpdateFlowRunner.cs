using Velmora;

namespace Game.UI.Flows.App;

/// The game's answer to every change of the saved game and of the screens.
sealed class AppUpdateFlowRunner : IFlowRunner<AppUpdateFlow>
{
    public async Task Execute(FlowContext context, AppUpdateFlow flow) => await context.InitiateFlow(new AutoEquipHeroesFlow());
}
