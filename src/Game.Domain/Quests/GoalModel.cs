namespace Game.Domain.Quests;

/// <summary>One thing to be done: a counter has to grow by an amount from the moment in which the quest begins.</summary>
public sealed class GoalModel(QuestGoalsModel goalsModel, QuestGoalType type, string key, BigDouble targetAmount, Func<BigDouble> counter)
{
    public QuestGoalsModel GoalsModel => goalsModel;
    public QuestGoalType Type => type;

    /// <summary>What is counted: one of the goals that the game knows, or a currency.</summary>
    public string Key => key;

    public string? PropertyKey => type == QuestGoalType.GameplayProperty ? key : null;

    public BigDouble CurrentGlobalAmount => counter();
    public BigDouble InitialAmount => goalsModel.Data.GoalInitialValues.AsDictionary().GetValueOrDefault(key);

    /// <summary>How far the player is. Spending a currency that has to be gathered takes the progress back.</summary>
    public BigDouble CurrentAmount => CurrentGlobalAmount - InitialAmount;

    public BigDouble TargetAmount => targetAmount;

    /// <summary>Whether it was noted that the goal was reached once.</summary>
    public bool IsAchieved => goalsModel.Data.AchievedGoals.Contains(key);

    public bool CanBeAchieved => CurrentAmount >= TargetAmount;
}
