/*
 * Addresses the quest menu, its items and its content.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Quests
        {
            public static readonly WidgetViewReference QuestMenu = Make("ui/Quests/Quest Menu View");
            public static readonly WidgetViewReference QuestItem = Make("ui/Quests/Quest Item");

            /// <summary>
            /// A property, not a field: each read calls Make again and builds a new reference.
            /// </summary>
            public static WidgetViewReference QuestMenuContent => Make("ui/Quests/Quests Menu Content");
        }
    }
}
