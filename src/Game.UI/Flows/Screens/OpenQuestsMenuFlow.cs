/*
 * Has the quest goals checked before the quests menu is pushed, so that it opens on fresh results,
 * with the daily tab first.
 */
using Game.Domain.Quests;
using Game.UI.Widgets.Quests;

namespace Game.UI.Flows.Screens;

public readonly record struct OpenQuestsMenuFlow : IFlow;

sealed class OpenQuestsMenuFlowRunner : IFlowRunner<OpenQuestsMenuFlow>
{
    public Task Execute(FlowContext context, OpenQuestsMenuFlow flow)
    {
        context.Execute(new CheckQuestGoalsCommand());
        return context.RootNavigator.PushQuestsMenu(QuestMenuTab.Daily);
    }
}
