namespace Game.Domain.Quests;

/// <summary>Lets all goals of a quest count from now on.</summary>
public readonly record struct UpdateQuestGoalInitialValuesCommand(string QuestKey) : ICommand;

sealed class UpdateQuestGoalInitialValuesCommandHandler(QuestsGoalsModel questsGoals) : ICommandHandler<UpdateQuestGoalInitialValuesCommand>
{
    public void Execute(CommandContext context, UpdateQuestGoalInitialValuesCommand command)
    {
        if (!questsGoals.TryGet(command.QuestKey, out var quest))
            return;
        quest.Data.GoalInitialValues.Clear();
        foreach (var goal in quest.Goals)
            quest.Data.GoalInitialValues[goal.Key] = GetInitialAmount(goal);
    }

    // A tier counts whenever it was reached.
    static BigDouble GetInitialAmount(GoalModel goal) =>
        goal.PropertyKey == CoreConstants.QuestGoalProperties.MAX_HEROES_TIER_REACHED ? 0 : goal.CurrentGlobalAmount;
}
