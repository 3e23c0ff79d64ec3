namespace Game.UI.Views.TimeRewards;

/// <summary>Times are in seconds.</summary>
public interface ITimeRewardsMenuState
{
    int MaxRewardTimer { get; }

    int TimePassedFromLastCollect { get; }

    int TimeRewardCooldown { get; }

    bool CanCollect { get; }

    bool TimeRewardCooldownIsOver { get; }

    bool IsFreeMultCollect { get; }

    /// <summary>Until the bonus can be had for another advertisement.</summary>
    int BonusCooldown { get; }

    IState RewardGrid { get; }

    void Collect();

    void WatchAdAndCollect();
}

public sealed class TimeRewardsMenuView : AutoView<ITimeRewardsMenuState>
{
    [ViewPart] readonly ViewPanel rewardGrid;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("time_passed", () => State.TimePassedFromLastCollect, 18754),
        this.Variable("can_collect", () => State.CanCollect, true),
        this.Variable("max_reward_timer", () => State.MaxRewardTimer, 28800),
        this.Variable("time_reward_cooldown", () => State.TimeRewardCooldown),
        this.Variable("time_reward_cooldown_is_over", () => State.TimeRewardCooldownIsOver, true),
        this.Variable("is_free_mult_collect", () => State.IsFreeMultCollect, false),
        this.Variable("bonus_cooldown", () => State.BonusCooldown),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("collect", () => State.Collect()),
        this.Event("watch_ad_and_collect", () => State.WatchAdAndCollect()),
    ];

    protected override void Render()
    {
        base.Render();
        rewardGrid.Render(State.RewardGrid);
    }
}
