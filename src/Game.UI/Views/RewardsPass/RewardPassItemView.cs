/*
 * Shows one step of a reward pass with its target, its progress and a nested reward, and forwards
 * the collect event to the state.
 */
using Velmora.Numerics;

namespace Game.UI.Views.RewardsPass;

public interface IRewardPassItemState
{
    float ProgressRatio { get; }

    bool IsCompleted { get; }

    bool CanBeGranted { get; }

    bool IsFirst { get; }

    IState RewardPanelState { get; }

    BigDouble TargetProgress { get; }

    bool IsSpecialReward { get; }

    void CollectReward();
}

public sealed class RewardPassItemView : AutoView<IRewardPassItemState>
{
    [ViewPart] readonly ViewPanel rewardPanelState;

    /// <summary>
    /// The ratio comes ready from the state and is not worked out from target_progress. It is not
    /// clamped either, so the state answers for its range.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("progress_ratio", () => State.ProgressRatio, 0.5f),
        this.Variable("target_progress", () => State.TargetProgress, 40),
        this.Variable("is_completed", () => State.IsCompleted),
        this.Variable("can_be_granted", () => State.CanBeGranted),
        this.Variable("is_first", () => State.IsFirst),
        this.Variable("is_special_reward", () => State.IsSpecialReward),
    ];

    /// <summary>
    /// IsCompleted and CanBeGranted are only shown; CollectReward is called without a look at them.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("collect_reward", () => State.CollectReward())];

    protected override void Render()
    {
        base.Render();
        rewardPanelState.Render(State.RewardPanelState);
    }
}
