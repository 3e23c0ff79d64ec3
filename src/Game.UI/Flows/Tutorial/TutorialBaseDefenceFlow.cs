/*
 * Registers the tower lesson under its key when the runner is constructed. The lesson shows a
 * popup, clears the screens above the bottom one, selects a tower and opens its menu.
 */
using Game.Domain.EndlessTowers;
using Game.UI.Flows.Hub;

namespace Game.UI.Flows.Tutorial;

/// <summary>Leads to the first floor of the tower.</summary>
public readonly record struct TutorialBaseDefenceFlow(string TutorialKey) : IFlow;

sealed class TutorialBaseDefenceFlowRunner : IFlowRunner<TutorialBaseDefenceFlow>
{
    public TutorialBaseDefenceFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.BASE_DEFENCE, static key => new TutorialBaseDefenceFlow(key), TutorialScripts.CostsNothing);

    public async Task Execute(FlowContext context, TutorialBaseDefenceFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        context.RootNavigator.PopToBottom();
        // The selection comes before the menu opens, so that the menu finds a tower already
        // chosen.
        context.Execute(new SelectEndlessTowerCommand());
        await context.InitiateFlow(new OpenTowerMenuFlow());
    }
}
