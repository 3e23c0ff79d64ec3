/*
 * Registers the special orders lesson and plays it as a popup followed by the special orders menu.
 */
using Game.Domain.SpecialOrders;
using Game.UI.Flows.Hub;

namespace Game.UI.Flows.Tutorial;

/// <summary>Leads to the first special orders.</summary>
public readonly record struct TutorialSpecialMissionFlow(string TutorialKey) : IFlow;

sealed class TutorialSpecialMissionFlowRunner : IFlowRunner<TutorialSpecialMissionFlow>
{
    [Inject] readonly SpecialOrdersModel orders;

    public TutorialSpecialMissionFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.SPECIAL_MISSION, static key => new TutorialSpecialMissionFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialSpecialMissionFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new OpenSpecialOrdersMenuFlow());
    }

    /// <summary>
    /// One order that can be fought is enough, and which one doesn't matter, so the found order is
    /// discarded. While there is none, UpdateTutorialsFlow passes over the step.
    /// </summary>
    bool IsPaid() => orders.TryFind(static order => order.CanBeFought, out _);
}
