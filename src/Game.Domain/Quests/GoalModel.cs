namespace Game.Domain.Quests;

/// One thing to be done: a counter has to grow by an amount from the moment in which the quest begins.
public sealed class GoalModel(QuestGoalsModel goalsModel, QuestGoalType type, string key, BigDouble targetAmount, Func<BigDouble> counter)
{
    public QuestGoalsModel GoalsModel => goalsModel;
    public QuestGoalType Type => type;

    /// What is counted: one of the goals that the game knows, or a currency.
    public string Key => key;

    public string? PropertyKey => type == QuestGoalType.GameplayProperty ? key : null;

    public BigDouble CurrentGlobalAmount => counter();
    public BigDouble InitialAmount => goalsModel.Data.GoalInitialValues.AsDictionary().GetValueOrDefault(key);

    /// How far the player is. Whoever spends the currency that he is to gather loses what he had.
    public BigDouble CurrentAmount => CurrentGlobalAmount - InitialAmount;

    public BigDouble TargetAmount => targetAmount;

    /// Whether it was noted that the goal was reached once.
    public bool IsAchieved => goalsModel.Data.AchievedGoals.Contains(key);

    public bool CanBeAchieved => CurrentAmount >= TargetAmount;
}
