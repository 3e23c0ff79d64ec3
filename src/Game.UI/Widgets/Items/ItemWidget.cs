/*
 * Draws the card of an owned item in the view that the caller picks, so one widget can serve
 * several screens. ItemViewState supplies the item's values, and a click goes to the caller's
 * OnClick, if there is one.
 */
using Engine.Widgets.Layout;
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>The card of an item that the player owns.</summary>
public sealed class ItemWidget(string itemGuid, WidgetViewReference view, WidgetSize? size = null) : StatefulWidget
{
    /// <summary>
    /// Serves both as the default size of a card and as the size of a blank cell, which keeps the
    /// two aligned in a grid.
    /// </summary>
    public const float EMPTY_CONTAINER_WIDTH = 180;
    public const float EMPTY_CONTAINER_HEIGHT = 180;

    public string ItemGuid => itemGuid;

    public WidgetViewReference View => view;

    public WidgetSize? Size => size;

    public Action? OnClick { get; init; }

    /// <summary>Empty cells that end a grid of cards.</summary>
    public static IEnumerable<Widget> BuildBottomRow(int row) => Spacer.Repeat(row, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class ItemState : ItemViewState<ItemWidget>, IItemState
{
    public override WidgetViewReference View => Widget.View;

    public bool IsMarkedToDelete => Item.IsMarkedToDelete;

    protected override string ItemGuid => Widget.ItemGuid;

    public void OnClick() => Widget.OnClick?.Invoke();

    protected override WidgetSize CalculateSize() => Widget.Size ?? WidgetSize.Fixed(ItemWidget.EMPTY_CONTAINER_WIDTH, ItemWidget.EMPTY_CONTAINER_HEIGHT);
}
