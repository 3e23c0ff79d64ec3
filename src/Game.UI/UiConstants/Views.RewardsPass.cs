/*
 * Names the reward pass widgets. "Reward" and "Rewards" both occur, and each address uses the same
 * form as its field.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class RewardsPass
        {
            public static readonly WidgetViewReference RewardPassItem = Make("ui/RewardsPass/Reward Pass Item");
            public static readonly WidgetViewReference RewardsPassProgress = Make("ui/RewardsPass/Rewards Pass Progress");
            public static readonly WidgetViewReference RestartRewardPassTimer = Make("ui/RewardsPass/Restart Reward Pass Timer");
        }
    }
}
