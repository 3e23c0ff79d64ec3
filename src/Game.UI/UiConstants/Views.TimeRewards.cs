/*
 * Addresses the time rewards menu and its item, both with a "View" suffix that the fields omit.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class TimeRewards
        {
            public static readonly WidgetViewReference TimeRewardsMenu = Make("ui/TimeRewards/Time Rewards Menu View");
            public static readonly WidgetViewReference TimeRewardsItem = Make("ui/TimeRewards/Time Rewards Item View");
        }
    }
}
