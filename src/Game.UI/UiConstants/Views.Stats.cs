/*
 * Lists the addresses of the rows that show stats, in short, long, preview and double-value forms.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Stats
        {
            /// <summary>
            /// Here the field ends in "View" and the address does not.
            /// </summary>
            public static readonly WidgetViewReference StatsMenuItemView = Make("ui/Stats/Stats Menu Item");
            public static readonly WidgetViewReference StatShortItem = Make("ui/Stats/Stats Short Item");
            /// <summary>
            /// The address contains "Weapon", which the field does not tell; the preview variant
            /// below has no such word.
            /// </summary>
            public static readonly WidgetViewReference StatsLongItem = Make("ui/Stats/Stats Weapon Long Item");
            public static readonly WidgetViewReference StatsLongItemWithPreview = Make("ui/Stats/Stats Long Item With Preview");
            public static readonly WidgetViewReference ItemStatsItem = Make("ui/Stats/Item Stats Item View");
            /// <summary>
            /// The address begins with "Items", in the plural, unlike "Item Stats Item View" above.
            /// </summary>
            public static readonly WidgetViewReference ItemStatsLongItem = Make("ui/Stats/Items Stats Long Item");
            public static readonly WidgetViewReference ItemStatsLongDoubleValue = Make("ui/Stats/Items Stats Long Double Value Item");
            public static readonly WidgetViewReference BoostStatsLongItemWithPreview = Make("ui/Stats/Boost Stats Long Item With Preview");
        }
    }
}
