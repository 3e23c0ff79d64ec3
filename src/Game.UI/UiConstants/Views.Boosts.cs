/*
 * Holds the references to the boost views: the single item, the total value and the grouping, each
 * made once from its own path.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Boosts
        {
            public static readonly WidgetViewReference Item = Make("ui/Boosts/Boost Item");
            public static readonly WidgetViewReference TotalValue = Make("ui/Boosts/Boost Total Value");
            public static readonly WidgetViewReference BoostGrouping = Make("ui/Boosts/Boost Grouping");
        }
    }
}
