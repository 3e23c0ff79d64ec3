/*
 * Shows one gathered reward, either an amount of a currency or a single item. The reward key finds
 * the model, whose type then decides which of the two the drop key names. The view reads both a
 * currency key and an item key, so the one that doesn't apply gets a fixed fallback.
 */
using Engine.Ecs;
using Game.Domain.Definitions;
using Game.Domain.TimeRewards;
using Game.UI.Flows;
using Game.UI.Views.TimeRewards;
using Velmora.Numerics;

namespace Game.UI.Widgets.TimeRewards;

/// <summary>One currency or item that has gathered.</summary>
public sealed class TimeRewardsItemWidget(string rewardKey, string rewardDropKey) : StatefulWidget
{
    public string RewardKey => rewardKey;

    /// <summary>The currency or the item.</summary>
    public string RewardDropKey => rewardDropKey;
}

sealed class TimeRewardsItemState : ViewState<TimeRewardsItemWidget>, ITimeRewardsItemState
{
    [Inject] readonly TimeRewardsModel timeRewards;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.TimeRewards.TimeRewardsItem;

    public string RewardType => Reward.RewardType.ToString();

    /// <summary>
    /// For an item this is BUCKS, so the view never receives an item's key as a currency.
    /// </summary>
    public string CurrencyKey => IsCurrency ? Widget.RewardDropKey : CoreConstants.Currencies.BUCKS;

    public string ItemKey => IsCurrency ? CoreConstants.Items.ITEM_1 : Widget.RewardDropKey;

    /// <summary>
    /// Currencies count as Common; only an item takes its rarity from the reward.
    /// </summary>
    public string Rarity => (IsCurrency ? ItemsRarity.Common : Reward.ItemRarity).ToString();

    // It grows while the player looks on.
    public BigDouble Amount => IsCurrency ? BigDouble.Floor(Reward.PendingAmount) : 1;

    bool IsCurrency => Reward.RewardType == RewardTypes.Currency;

    TimeRewardModel Reward => timeRewards.Get(Widget.RewardKey);

    public void OpenInfo()
    {
        // A tap on an item does nothing, as only currencies have an information flow here.
        if (IsCurrency)
            world.InitiateFlow(new OpenCurrencyInfoFlow(Widget.RewardDropKey));
    }
}
