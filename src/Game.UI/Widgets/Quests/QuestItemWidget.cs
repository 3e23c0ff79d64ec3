using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Items;
using Game.Domain.Quests;
using Game.UI.Views.Quests;
using Game.UI.Widgets.Drops;
using Velmora.Numerics;

namespace Game.UI.Widgets.Quests;

/// <summary>One quest: what is to be done, how far it is done, and what it pays.</summary>
public sealed class QuestItemWidget(string questKey) : StatefulWidget
{
    public string QuestKey => questKey;
}

sealed class QuestItemState : ViewState<QuestItemWidget>, IQuestItemState
{
    [Inject] readonly QuestsModel quests;
    [Inject] readonly QuestsGoalsModel questsGoals;
    [Inject] readonly SharedItemsModel items;
    [Inject] readonly World world;

    public QuestItemState() => RewardState = CreateChild(BuildReward);

    public override WidgetViewReference View => UiConstants.Views.Quests.QuestItem;

    public string QuestKey => Quest.Key;

    public bool IsFinished => Goals.IsFinished;

    public bool CanBeFinished => Goals.CanBeFinished;

    // Whoever spends a currency that is to be saved up may have less than at the start.
    public BigDouble GoalCurrent => BigDouble.Max(PrimaryGoal.CurrentAmount, 0);

    public BigDouble GoalTarget => PrimaryGoal.TargetAmount;

    public string GoalKey => PrimaryGoal.Key;

    public bool IsCurrencyGoal => PrimaryGoal.Type == QuestGoalType.Currency;

    public IState RewardState { get; }

    QuestModel Quest => quests.Get(Widget.QuestKey);

    QuestGoalsModel Goals => questsGoals.Get(Widget.QuestKey);

    GoalModel PrimaryGoal => Goals.Goals[0];

    public void Finish()
    {
        if (!Goals.CanBeFinished)
        {
            Log.Info("Quest goals are not achieved!");
            return;
        }
        world.Execute(new FinishQuestCommand(Quest.Key));
        // Other quests may ask for finished ones.
        world.Execute(new CheckQuestGoalsCommand());
    }

    DropPlaceholderWidget? BuildReward() =>
        Quest.Drops.Count == 0 ? null : DropPlaceholderWidget.Of(Quest.Drops[0], UiConstants.Views.Drops.DropPlaceHolderQuests, items, static drop => drop.amount ?? 0);
}
