/*
 * Resets the record of a quest that isn't running, then has the start values of its goals taken
 * anew.
 */
using Engine.Hosting;

namespace Game.Domain.Quests;

/// <summary>Begins a quest, for the first time or anew.</summary>
public readonly record struct StartQuestCommand(string QuestKey) : ICommand;

sealed class StartQuestCommandHandler(QuestsModel quests, ITimeService time) : ICommandHandler<StartQuestCommand>
{
    public void Execute(CommandContext context, StartQuestCommand command)
    {
        if (!quests.TryGet(command.QuestKey, out var quest))
            return;
        if (!quest.CanBeStarted)
        {
            Log.Error("Quest can't be started");
            return;
        }
        // Marks left from the last run would let the new one be finished at once.
        quest.Data.AchievedGoals.Clear();
        quest.Data.IsFinished.Value = false;
        quest.Data.IsStarted.Value = true;
        // Daily and weekly quests reckon their next restart from this time.
        quest.Data.LastRestartTime.Value = time.Now;
        context.Execute(new UpdateQuestGoalInitialValuesCommand(quest.Key));
    }
}
