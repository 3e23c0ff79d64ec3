/*
 * Adds every goal not yet achieved to AchievedGoals, even where the quest is not active or the
 * goal cannot be achieved yet, both of which CheckQuestGoalsCommand demands.
 */
namespace Game.Domain.Quests;

/// <summary>Notes all goals as reached.</summary>
public readonly record struct CompleteAllQuestsCheatCommand : ICommand;

sealed class CompleteAllQuestsCheatCommandHandler(QuestsGoalsModel questsGoals) : ICommandHandler<CompleteAllQuestsCheatCommand>
{
    public void Execute(CommandContext context, CompleteAllQuestsCheatCommand command)
    {
        foreach (var goal in questsGoals.Values.SelectMany(static quest => quest.Goals))
            if (!goal.IsAchieved)
                goal.GoalsModel.Data.AchievedGoals.Add(goal.Key);
    }
}
