/*
 * Names the views of a summon: its intro, the drop menu with its hero, currency and item drops,
 * and the wish list menu. Related addresses lie elsewhere: the summon placeholders in Drops, the
 * empty wish list item in Views itself, and the hub's summon screen in HubMenu.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Summons
        {
            public static readonly WidgetViewReference SummonIntro = Make("ui/Summons/Summon Intro");
            public static readonly WidgetViewReference SummonDropMenu = Make("ui/Summons/Summon Drop Menu");
            public static readonly WidgetViewReference OpenMoreButton = Make("ui/Summons/Open More Button");
            public static readonly WidgetViewReference SummonHeroDrop = Make("ui/Summons/Summon Hero Drop");
            public static readonly WidgetViewReference SummonCurrencyDrop = Make("ui/Summons/Summon Currency Drop");
            public static readonly WidgetViewReference SummonItemDrop = Make("ui/Summons/Summon Item Drop");
            public static readonly WidgetViewReference SummonWishListMenu = Make("ui/Summons/Summon Wish List Menu");
            public static readonly WidgetViewReference SummonDropChanceItem = Make("ui/Summons/Summon Drop Chance Item");
        }
    }
}
