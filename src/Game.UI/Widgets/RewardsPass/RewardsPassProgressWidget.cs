/*
 * Shows the progress of a whole rewards pass with its rewards in a row, and lets the player
 * collect what is ready. Totals are read from the pass on each access, and every reward gets its
 * own RewardPassItemWidget, which looks up its data by itself.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.RewardsPasses;
using Game.UI.Views.RewardsPass;
using Velmora.Numerics;

namespace Game.UI.Widgets.RewardsPass;

/// <summary>A row of rewards, with all that lies ready in it.</summary>
public sealed class RewardsPassProgressWidget(string rewardPassKey) : StatefulWidget
{
    public string RewardPassKey => rewardPassKey;
}

sealed class RewardsPassProgressState : ViewState<RewardsPassProgressWidget>, IRewardsPassProgressState
{
    [Inject] readonly RewardsPassesModel passes;
    [Inject] readonly World world;

    public RewardsPassProgressState() => RewardsStatePanel = CreateChild(BuildRewardsState);

    public override WidgetViewReference View => UiConstants.Views.RewardsPass.RewardsPassProgress;

    public BigDouble TargetProgress => RewardPass.MaxProgress;

    public BigDouble CurrentProgress => RewardPass.Progress;

    public IState RewardsStatePanel { get; }

    public bool CanCollect => RewardPass.HasRewardsToCollect;

    RewardsPassModel RewardPass => passes.Get(Widget.RewardPassKey);

    /// <summary>
    /// Sends the same command as a single reward does, here guarded by the pass as a whole having
    /// something to collect.
    /// </summary>
    public void CollectAll()
    {
        if (CanCollect)
            world.Execute(new CollectRewardPassCommand(RewardPass.Key));
    }

    /// <summary>
    /// Items receive reward.Index and use it as a position in Rewards, so the two have to match.
    /// </summary>
    RowWidget BuildRewardsState() => new(RewardPass.Rewards.Select(reward => new RewardPassItemWidget(RewardPass.Key, reward.Index)))
    {
        Align = Alignment.Centre,
        CrossAlign = Alignment.End,
        Fills = true,
    };
}
