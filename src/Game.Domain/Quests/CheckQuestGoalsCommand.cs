namespace Game.Domain.Quests;

/// <summary>Notes which goals of the running quests are reached. They stay so, whatever the player spends afterwards.</summary>
public readonly record struct CheckQuestGoalsCommand : ICommand;

sealed class CheckQuestGoalsCommandHandler(QuestsGoalsModel questsGoals) : ICommandHandler<CheckQuestGoalsCommand>
{
    public void Execute(CommandContext context, CheckQuestGoalsCommand command)
    {
        foreach (var quest in questsGoals.Values)
            if (quest.IsActive && !quest.AllGoalsAchieved)
                foreach (var goal in quest.Goals)
                    if (goal.CanBeAchieved && !goal.IsAchieved)
                        quest.Data.AchievedGoals.Add(goal.Key);
    }
}
