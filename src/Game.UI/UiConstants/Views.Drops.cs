/*
 * Holds the addresses of the drop widgets, the menu that belongs to them and the placeholders in
 * their several variants. The values are plain constants in effect: each is built once and nothing
 * here changes it.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Drops
        {
            public static readonly WidgetViewReference CurrencyDrop = Make("ui/Drops/Currency Drop");
            public static readonly WidgetViewReference HeroDrop = Make("ui/Drops/Hero Drop");
            public static readonly WidgetViewReference DropsMenu = Make("ui/Drops/Drops Menu");
            public static readonly WidgetViewReference ItemDrop = Make("ui/Drops/Item Drop");
            public static readonly WidgetViewReference DropPlaceholder = Make("ui/Drops/Drop Placeholder");
            /// <summary>
            /// The field writes "PlaceHolder" where the address has "Placeholder". C# names are
            /// case-sensitive, so the spelling differs from DropPlaceholder above; the two quest
            /// variants below follow this one.
            /// </summary>
            public static readonly WidgetViewReference DropPlaceHolderBigger = Make("ui/Drops/Drop Placeholder Bigger");
            public static readonly WidgetViewReference SummonDropPlaceholder = Make("ui/Drops/Summon Drop Placeholder");
            public static readonly WidgetViewReference SummonDropPlaceholderBigger = Make("ui/Drops/Summon Drop Placeholder Bigger");
            public static readonly WidgetViewReference DropPlaceHolderQuests = Make("ui/Drops/Drop Placeholder Quests");
            public static readonly WidgetViewReference DropPlaceHolderQuestsBigger = Make("ui/Drops/Drop Placeholder Quests Bigger");
        }
    }
}
