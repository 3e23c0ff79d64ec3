/*
 * Maps the parts of the hub menu to their addresses. The base container and the tab widgets lie
 * directly in ui/HubMenu, while the tab contents are sorted into subfolders such as Bosses, Map,
 * Missions and Store. The subfolder is part of the address, so moving a view means changing its
 * string here, while code that reads the field stays as it is.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class HubMenu
        {
            public static readonly WidgetViewReference HubMenuBaseContainer = Make("ui/HubMenu/Hub Menu Base Container View");
            public static readonly WidgetViewReference HubMenuTabItem = Make("ui/HubMenu/Hub Menu Tab Item View");
            public static readonly WidgetViewReference HubMenuTabUnlock = Make("ui/HubMenu/Hub Menu Tab Unlock");
            /// <summary>
            /// The field says "HeroesContainer", but folder and address both speak of the heroes
            /// collection.
            /// </summary>
            public static readonly WidgetViewReference HubMenuHeroesContainer = Make("ui/HubMenu/HeroesCollection/Hub Menu Heroes Collection View");
            public static readonly WidgetViewReference HubMenuBossesContainer = Make("ui/HubMenu/Bosses/Hub Menu Bosses Container View");
            public static readonly WidgetViewReference HubMenuBossItem = Make("ui/HubMenu/Bosses/Hub Menu Boss Item");
            public static readonly WidgetViewReference HubMenuMapContainer = Make("ui/HubMenu/Map/Hub Menu Map Container View");
            public static readonly WidgetViewReference HubMenuInventoryButton = Make("ui/HubMenu/Map/Hub Menu Inventory Button View");
            public static readonly WidgetViewReference HubMenuPassiveIncomeButton = Make("ui/HubMenu/Map/Hub Menu Passive Income Button View");
            public static readonly WidgetViewReference HubMenuSettingsButton = Make("ui/HubMenu/Map/Hub Menu Settings Button View");
            /// <summary>
            /// The endless tower and special orders containers share the Map folder with the
            /// buttons around them.
            /// </summary>
            public static readonly WidgetViewReference HubMenuEndlessTowerContainer = Make("ui/HubMenu/Map/Hub Menu Endless Tower Container View");
            public static readonly WidgetViewReference HubMenuSpecialOrdersContainer = Make("ui/HubMenu/Map/Hub Menu Special Orders Container View");
            public static readonly WidgetViewReference HubMenuEquipmentButton = Make("ui/HubMenu/Map/Hub Menu Equipment Button View");
            public static readonly WidgetViewReference HubMenuQuestsButton = Make("ui/HubMenu/Map/Hub Menu Quests Button View");
            /// <summary>
            /// The folder is called Recruit, and the address has "Summons" in the plural.
            /// </summary>
            public static readonly WidgetViewReference HubMenuSummonScreenContainer = Make("ui/HubMenu/Recruit/Hub Menu Summons Screen Container");
            /// <summary>
            /// Differs from the next field by a single "s", in the name as in the address; both
            /// compile in each other's place.
            /// </summary>
            public static readonly WidgetViewReference HubMenuMissionsContainer = Make("ui/HubMenu/Missions/Hub Menu Missions Container View");
            public static readonly WidgetViewReference HubMenuMissionContainer = Make("ui/HubMenu/Missions/Hub Menu Mission Container View");
            /// <summary>
            /// Here the address is plural, "Missions Item Panel", while the field is singular.
            /// </summary>
            public static readonly WidgetViewReference HubMenuMissionItemPanel = Make("ui/HubMenu/Missions/Hub Menu Missions Item Panel View");
            public static readonly WidgetViewReference HubMenuStoreContainer = Make("ui/HubMenu/Store/Hub Menu Store View");
        }
    }
}
