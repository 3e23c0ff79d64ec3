/*
 * Addresses the location widgets and the two forms of the location menu, plain and with tabs.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Locations
        {
            /// <summary>
            /// Buffs and Skills have an Item too, so outside this class the name needs its
            /// qualifier.
            /// </summary>
            public static readonly WidgetViewReference Item = Make("ui/Locations/Location Item");
            public static readonly WidgetViewReference Stars = Make("ui/Locations/Stars Item");
            public static readonly WidgetViewReference LocationMenu = Make("ui/Locations/Location Menu");
            public static readonly WidgetViewReference LocationMenuWithTabs = Make("ui/Locations/Location Menu With Tabs");
        }
    }
}
