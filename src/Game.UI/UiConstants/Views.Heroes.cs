/*
 * Collects the addresses of the hero views: items, banners, condition menu and tabs, previews,
 * level and tier menus, squad and wish list panels. Make turns each path into a reference once,
 * when the class is initialised, and readers share the stored value. Field names and addresses
 * often differ in "Hero" against "Heroes" or in a "View" suffix, so copy an address from here
 * instead of deriving it from the field.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Heroes
        {
            public static readonly WidgetViewReference HeroTeamItem = Make("ui/Heroes/Hero Team Item");
            /// <summary>
            /// The address reads "Hero Ability Ready", with neither "Team" nor "Item" in it.
            /// </summary>
            public static readonly WidgetViewReference HeroTeamAbilityItem = Make("ui/Heroes/Hero Ability Ready");
            public static readonly WidgetViewReference HeroItem = Make("ui/Heroes/Hero Item");
            public static readonly WidgetViewReference HeroBanner = Make("ui/Heroes/Hero Banner");
            public static readonly WidgetViewReference HeroItemReplace = Make("ui/Heroes/Hero Item Replace");
            public static readonly WidgetViewReference GearMenu = Make("ui/Heroes/Hero Gear Menu");
            /// <summary>
            /// The fields that begin with Condition drop the "Hero" prefix, which their addresses
            /// keep.
            /// </summary>
            public static readonly WidgetViewReference ConditionHeader = Make("ui/Heroes/Hero Condition Header");
            public static readonly WidgetViewReference ConditionStatsBtn = Make("ui/Heroes/Hero Condition Stats Button");
            public static readonly WidgetViewReference ConditionBuffsBtn = Make("ui/Heroes/Hero Condition Buffs Button");
            public static readonly WidgetViewReference ConditionMenu = Make("ui/Heroes/Hero Condition Menu");
            public static readonly WidgetViewReference ConditionBuffsTab = Make("ui/Heroes/Hero Condition Buffs Tab");
            public static readonly WidgetViewReference ConditionStatsTab = Make("ui/Heroes/Hero Condition Stats Tab");
            public static readonly WidgetViewReference HeroesModelPreviewButton = Make("ui/Heroes/Heroes Model Preview Button View");
            public static readonly WidgetViewReference HeroRarityBadge = Make("ui/Heroes/Hero Rarity Badge");
            /// <summary>
            /// Not to be mixed up with HeroPreview below, which leads to the "Hero First Preview
            /// View".
            /// </summary>
            public static readonly WidgetViewReference HeroPreviewScreen = Make("ui/Heroes/Hero Preview Screen");
            public static readonly WidgetViewReference HeroStage = Make("ui/Heroes/Hero Stage");
            public static readonly WidgetViewReference HeroesLevelUpMenu = Make("ui/Heroes/Heroes Level Up Menu View");
            public static readonly WidgetViewReference HeroPreview = Make("ui/Heroes/Hero First Preview View");
            public static readonly WidgetViewReference HeroesGrouping = Make("ui/Heroes/Heroes Grouping");
            public static readonly WidgetViewReference HeroLevelUpCostBtn = Make("ui/Heroes/Hero Level Up Cost Button");
            public static readonly WidgetViewReference HeroUpgradeCostBtn = Make("ui/Heroes/Hero Upgrade Cost Button");
            /// <summary>
            /// The field is singular, the address plural: "Heroes Tier Up Menu".
            /// </summary>
            public static readonly WidgetViewReference HeroTierUpMenu = Make("ui/Heroes/Heroes Tier Up Menu");
            /// <summary>
            /// The address stops at "Hero Main Info", without the word "Menu".
            /// </summary>
            public static readonly WidgetViewReference HeroMainInfoMenu = Make("ui/Heroes/Hero Main Info");
            public static readonly WidgetViewReference HeroFullModelPreview = Make("ui/Heroes/Hero Full Model Preview");
            public static readonly WidgetViewReference HeroesSquadPanel = Make("ui/Heroes/Heroes Squad Panel View");
            /// <summary>
            /// Has no "View" suffix, although the full-size panel above has one.
            /// </summary>
            public static readonly WidgetViewReference HeroesSquadPanelCompact = Make("ui/Heroes/Heroes Squad Panel Compact");
            /// <summary>
            /// The wrappers are separate views with addresses of their own, so HeroItem does not
            /// stand in for them.
            /// </summary>
            public static readonly WidgetViewReference HeroItemSingleWrapper = Make("ui/Heroes/Hero Item Single Wrapper");
            public static readonly WidgetViewReference HeroItemHoldWrapper = Make("ui/Heroes/Hero Item Hold Wrapper");
            public static readonly WidgetViewReference HeroesWishListPanel = Make("ui/Heroes/Heroes Wish List Panel View");
            public static readonly WidgetViewReference HeroItemSingleWrapperWithRarity = Make("ui/Heroes/Hero Item Single Wrapper With Rarity");
        }
    }
}
