/*
 * Shows one quest with its goal, its progress and a nested reward, and tells the state when the
 * quest is to be finished.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Quests;

public interface IQuestItemState
{
    string QuestKey { get; }

    bool IsFinished { get; }

    bool CanBeFinished { get; }

    BigDouble GoalCurrent { get; }

    BigDouble GoalTarget { get; }

    string GoalKey { get; }

    /// <summary>Whether a currency is to be saved up. The goal's key is the currency's.</summary>
    bool IsCurrencyGoal { get; }

    IState RewardState { get; }

    void Finish();
}

public sealed class QuestItemView : AutoView<IQuestItemState>
{
    [ViewPart] readonly ViewPanel rewardPanel;

    /// <summary>
    /// Read goal_key together with is_currency_goal, since the flag tells whether the key names a
    /// currency. Progress goes out as two numbers, such as 2 of 3, without a ratio.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("quest_key", () => State.QuestKey, CoreConstants.Quests.Daily_Campaigns_Missions),
        this.Variable("goal_key", () => State.GoalKey, CoreConstants.QuestGoalProperties.CAMPAIGN_MISSIONS_COMPLETED_COUNT),
        this.Variable("is_currency_goal", () => State.IsCurrencyGoal),
        this.Variable("is_finished", () => State.IsFinished),
        this.Variable("can_be_finished", () => State.CanBeFinished),
        this.Variable("current", () => State.GoalCurrent, 2),
        this.Variable("target", () => State.GoalTarget, 3),
    ];

    /// <summary>
    /// Neither CanBeFinished nor IsFinished is looked at before the call, so Finish has to hold its
    /// own conditions.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("finish", () => State.Finish())];

    protected override void Render()
    {
        base.Render();
        rewardPanel.Render(State.RewardState);
    }
}
