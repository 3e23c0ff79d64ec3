/*
 * Lays out the store as one scrolling list. The items on sale are grouped by category, locked
 * categories drop out, the rest are sorted by GetPriority, and each becomes a heading followed by
 * a grid of cards. The groups are made from the items, so a category with nothing on sale has no
 * heading either. An empty box at the end leaves room below the last cards.
 */
using Engine.Canvas;
using Engine.Hosting;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.Domain.SpecialOrders;
using Game.Domain.Store;
using Velmora.Purchasing;

namespace Game.UI.Widgets.Store;

/// <summary>Everything that the store has for the player now, by categories.</summary>
public sealed class StoreMenuWidget : StatefulWidget;

sealed class StoreMenuState : HigherOrderState<StoreMenuWidget>
{
    const float Width = 1080;
    const float RoomBelow = 450;
    const float Margin = 20;
    const float RoomForAwning = 44;
    const int CardsInRow = 3;
    const float Gap = 16;

    [Inject] readonly StoreItemsModel storeItems;
    [Inject] readonly EndlessTowersModel endlessTowers;
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly IPurchasing purchasing;

    protected override Widget Build(BuildContext context) => new ScrollGridFlow(
    [
        .. from item in storeItems.OnSale(purchasing)
           group item by item.Category into category
           where IsUnlocked(category.Key)
           orderby GetPriority(category.Key)
           from widget in BuildCategory(category)
           select widget,
        BuildPadding(RoomBelow),
    ])
    {
        MaxCrossExtent = Width,
        Padding = new Edges(Margin, RoomForAwning, 0, 0),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
    };

    /// <summary>
    /// Hides a whole category until its feature is unlocked. Categories not named here are shown,
    /// so a new one that depends on a feature needs its own case.
    /// </summary>
    bool IsUnlocked(string category) => category switch
    {
        CoreConstants.StoreCategories.REPAIR_KIT => specialOrders.IsFeatureUnlocked,
        CoreConstants.StoreCategories.PROTEIN or CoreConstants.StoreCategories.STEROIDS => endlessTowers.IsFeatureUnlocked,
        _ => true,
    };

    /// <summary>
    /// Smaller numbers come first on the screen.
    /// </summary>
    static int GetPriority(string category)
    {
        switch (category)
        {
            case CoreConstants.StoreCategories.GEMS: return 0;
            case CoreConstants.StoreCategories.BUCKS: return 1;
            case CoreConstants.StoreCategories.MEMORY_CARD: return 2;
            case CoreConstants.StoreCategories.PASS_CARD: return 3;
            case CoreConstants.StoreCategories.REPAIR_KIT: return 4;
            case CoreConstants.StoreCategories.PROTEIN: return 5;
            case CoreConstants.StoreCategories.STEROIDS: return 6;
            case CoreConstants.StoreCategories.MASTER_COINS: return 7;
            case CoreConstants.StoreCategories.BOOSTERS: return 8;
            // An unlisted category is still shown, after the listed ones, and is logged whenever
            // the menu is built.
            default:
                Log.Error($"The store has no place for the category {category}");
                return int.MaxValue;
        }
    }

    /// <summary>
    /// Cards with the same ViewOrder keep the order in which the store gave them, as OrderBy is
    /// stable. Seven cards take three lines: 3, 3 and 1.
    /// </summary>
    static IEnumerable<Widget> BuildCategory(IGrouping<string, StoreItemModel> category) =>
    [
        new StoreCategoryWidget(category.Key) { Key = Key.Of(category.Key) },
        new GridFlow(category.OrderBy(static item => item.ViewOrder).Select(BuildStoreItem)) { MaxPerLine = CardsInRow, Gap = Gap, LineGap = Gap },
    ];

    /// <summary>
    /// Whatever is bought neither for money nor for a currency becomes a gift card, so such an item
    /// must have a StoreGiftKey. The card finds its gift by that key, while the widget's Key is
    /// made from the item's key as for the other cards.
    /// </summary>
    static Widget BuildStoreItem(StoreItemModel item) => item.ItemType switch
    {
        StoreItemType.IapPurchase => new StoreIapItemWidget(item.Key) { Key = Key.Of(item.Key) },
        StoreItemType.CurrencyPurchase => new StoreCurrencyItemWidget(item.Key) { Key = Key.Of(item.Key) },
        _ => new StoreGiftItemWidget(item.StoreGiftKey!) { Key = Key.Of(item.Key) },
    };

    static Container BuildPadding(float height) => new() { Width = Width, Height = height };
}
