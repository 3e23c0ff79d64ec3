/*
 * Pays out a quest and closes its record. The handler asks IsDone first, which logs why a quest
 * can't be finished; then it builds and queues each drop, sets the flags, and Count raises the
 * counter for daily or weekly quests. Those flags make CanBeFinished false, so a second command
 * for the same run pays nothing.
 */
using Engine.Hosting;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Quests;

/// <summary>Ends a quest whose goals are all reached, and pays for it.</summary>
public readonly record struct FinishQuestCommand(string QuestKey) : ICommand;

sealed class FinishQuestCommandHandler(QuestsGoalsModel questsGoals) : ICommandHandler<FinishQuestCommand>
{
    public void Execute(CommandContext context, FinishQuestCommand command)
    {
        if (!questsGoals.TryGet(command.QuestKey, out var quest) || !IsDone(quest))
            return;
        foreach (var def in quest.Def.drops)
            context.Execute(new QueueDropCommand(context.Execute(new BuildDropCommand(def), default(Drop)), DropSourceType.InGame, "Quests", quest.Key));
        quest.Data.IsFinished.Value = true;
        quest.Data.IsStarted.Value = false;
        quest.Data.IsFinishedOnce.Value = true;
        Count(context, quest.Def.restartType);
    }

    static bool IsDone(QuestGoalsModel quest)
    {
        if (quest.CanBeFinished)
            return true;
        // A finished quest is no longer started either, so this test has to come before the one
        // for IsStarted to log the right reason.
        if (quest.IsFinished)
            Log.Error("Quest was finished");
        else if (!quest.IsStarted)
            Log.Error("Quest is not started");
        else
            foreach (var goal in quest.Goals)
                if (!goal.IsAchieved)
                    Log.Error($"Quest goal - {goal.Key} is not achieved");
        return false;
    }

    /// <summary>
    /// Quests that never restart raise neither counter. The daily counter can itself be the goal of
    /// another quest.
    /// </summary>
    static void Count(CommandContext context, QuestRestartType restartType)
    {
        if (restartType == QuestRestartType.Daily)
            context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.DailyQuestsCompletedCount, 1));
        else if (restartType == QuestRestartType.Weekly)
            context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.WeeklyQuestsCompletedCount, 1));
    }
}
