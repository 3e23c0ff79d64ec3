/*
 * Shows the progress of a reward pass with a nested view of its rewards, and forwards the request
 * to collect them all to the state.
 */
using Velmora.Numerics;

namespace Game.UI.Views.RewardsPass;

public interface IRewardsPassProgressState
{
    BigDouble TargetProgress { get; }

    BigDouble CurrentProgress { get; }

    IState RewardsStatePanel { get; }

    bool CanCollect { get; }

    void CollectAll();
}

public sealed class RewardsPassProgressView : AutoView<IRewardsPassProgressState>
{
    [ViewPart] readonly ViewPanel rewardsStatePanel;

    /// <summary>
    /// Both numbers go out unclamped, so 120 of 100 would reach the element like that, and
    /// can_collect is not derived from them.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("target_progress", () => State.TargetProgress, 100),
        this.Variable("current_progress", () => State.CurrentProgress, 60),
        this.Variable("can_collect", () => State.CanCollect),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("collect_all", () => State.CollectAll())];

    protected override void Render()
    {
        base.Render();
        rewardsStatePanel.Render(State.RewardsStatePanel);
    }
}
