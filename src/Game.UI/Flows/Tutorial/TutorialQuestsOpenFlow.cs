namespace Game.UI.Flows.Tutorial;

/// <summary>Tells of the quests. Their button on the map opens with it.</summary>
public readonly record struct TutorialQuestsOpenFlow(string TutorialKey) : IFlow;

sealed class TutorialQuestsOpenFlowRunner : IFlowRunner<TutorialQuestsOpenFlow>
{
    public TutorialQuestsOpenFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.OPEN_QUESTS, static key => new TutorialQuestsOpenFlow(key), TutorialScripts.CostsNothing);

    public Task Execute(FlowContext context, TutorialQuestsOpenFlow flow) =>
        context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: false);
}
