/*
 * Registers the special quests lesson as free, and plays it as a popup followed by the quests
 * menu.
 */
using Game.UI.Widgets.Quests;

namespace Game.UI.Flows.Tutorial;

/// <summary>Shows the quests that come only once.</summary>
public readonly record struct TutorialSpecialQuestsFlow(string TutorialKey) : IFlow;

sealed class TutorialSpecialQuestsFlowRunner : IFlowRunner<TutorialSpecialQuestsFlow>
{
    public TutorialSpecialQuestsFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.SPECIAL_QUESTS, static key => new TutorialSpecialQuestsFlow(key), TutorialScripts.CostsNothing);

    public async Task Execute(FlowContext context, TutorialSpecialQuestsFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        // Names the tab, so that the menu opens on the quests the popup spoke of and not on
        // another tab.
        await context.RootNavigator.PushQuestsMenu(QuestMenuTab.Special);
    }
}
