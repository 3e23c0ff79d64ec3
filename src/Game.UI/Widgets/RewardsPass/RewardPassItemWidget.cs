/*
 * Presents a single reward of a rewards pass, found by the pass key and the reward's index. The
 * state looks both up in the model on each read and keeps no copy, so progress and granted flags
 * come straight from there. Collecting goes through a command.
 */
using Engine.Ecs;
using Game.Domain.Currencies;
using Game.Domain.Items;
using Game.Domain.RewardsPasses;
using Game.UI.Views.RewardsPass;
using Game.UI.Widgets.Drops;
using Velmora.Numerics;

namespace Game.UI.Widgets.RewardsPass;

/// <summary>One reward of a row, and the stretch of the bar that leads to it.</summary>
public sealed class RewardPassItemWidget(string rewardPassKey, int index) : StatefulWidget
{
    public string RewardPassKey => rewardPassKey;

    public int Index => index;
}

sealed class RewardPassItemState : ViewState<RewardPassItemWidget>, IRewardPassItemState
{
    [Inject] readonly RewardsPassesModel passes;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly SharedItemsModel items;
    [Inject] readonly World world;

    public RewardPassItemState() => RewardPanelState = CreateChild(BuildReward);

    public override WidgetViewReference View => UiConstants.Views.RewardsPass.RewardPassItem;

    // Above 1 once the reward is reached.
    public float ProgressRatio
    {
        // Progress is measured from where this reward's stretch starts. With a start of 100 and a
        // target of 150, progress 125 gives 25 / 50 = 0.5, progress 80 gives 0 and progress 200
        // gives 2. The divisor is at least 1, so a stretch of no length can't divide by zero.
        get
        {
            var done = BigDouble.Max(RewardPass.Progress - Reward.StartProgress, 0);
            return (float)(done / BigDouble.Max(Reward.TargetProgress - Reward.StartProgress, 1)).ToDoubleUnsafe();
        }
    }

    public bool IsCompleted => Reward.IsGranted;

    public bool CanBeGranted => Reward.CanBeGranted;

    public bool IsFirst => Widget.Index == 0;

    public IState RewardPanelState { get; }

    public BigDouble TargetProgress => Reward.TargetProgress;

    public bool IsSpecialReward => Reward.IsSpecial;

    RewardsPassModel RewardPass => passes.Get(Widget.RewardPassKey);

    /// <summary>
    /// The index must lie within the pass's list of rewards.
    /// </summary>
    RewardPassItemModel Reward => RewardPass.Rewards[Widget.Index];

    /// <summary>
    /// The command names only the pass, not this reward; CanBeGranted merely decides whether it is
    /// sent.
    /// </summary>
    public void CollectReward()
    {
        if (CanBeGranted)
            world.Execute(new CollectRewardPassCommand(RewardPass.Key));
    }

    DropPlaceholderWidget? BuildReward() =>
        Reward.Drop == null ? null : DropPlaceholderWidget.Of(Reward.Drop, UiConstants.Views.Drops.DropPlaceHolderQuestsBigger, items, drop => currencies.Get(drop.currency).BuildAmount(drop));
}
