using Game.Domain.Quests;

namespace Game.UI.Flows.Hub;

/// <summary>Starts the quests whose day or week is over, and those that were never begun.</summary>
public readonly record struct RestartRepeatableQuestsFlow : IFlow;

sealed class RestartRepeatableQuestsFlowRunner(QuestsModel quests) : IFlowRunner<RestartRepeatableQuestsFlow>
{
    public Task Execute(FlowContext context, RestartRepeatableQuestsFlow flow)
    {
        foreach (var quest in quests.Values)
            if (quest.CanBeStarted && (quest.IsRepeatable ? quest.CanBeRestarted : !quest.IsFinishedOnce))
                context.Execute(new StartQuestCommand(quest.Key));
        return Task.CompletedTask;
    }
}
