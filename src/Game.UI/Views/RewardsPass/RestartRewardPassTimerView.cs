/*
 * Hands out a reward pass's key, its restart time and whether it has a timer; the time goes out as
 * whole seconds, with no formatting and no counting down here.
 */
namespace Game.UI.Views.RewardsPass;

public interface IRestartRewardPassTimerState
{
    int RestartTimeSeconds { get; }

    string RewardPassKey { get; }

    bool HasTimer { get; }
}

public sealed class RestartRewardPassTimerView : AutoView<IRestartRewardPassTimerState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("restart_time_seconds", () => State.RestartTimeSeconds, 18753),
        this.Variable("reward_pass_key", () => State.RewardPassKey, CoreConstants.RewardsPass.DAILY_QUESTS_REWARDS),
        this.Variable("has_timer", () => State.HasTimer, true),
    ];
}
