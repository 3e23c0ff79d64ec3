/*
 * Draws the card of a candidate for a slot, with the item's values supplied by ItemViewState. The
 * default size and the blank cells come from ItemWidget, so both kinds of card change together.
 */
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>The card of an item that may be put on.</summary>
public sealed class ComparableToEquipItemWidget(string itemGuid, WidgetSize? size = null) : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = ItemWidget.EMPTY_CONTAINER_WIDTH;
    public const float EMPTY_CONTAINER_HEIGHT = ItemWidget.EMPTY_CONTAINER_HEIGHT;

    public string ItemGuid => itemGuid;

    public WidgetSize? Size => size;

    public Action? OnClick { get; init; }

    public static IEnumerable<Widget> BuildBottomRow(int row) => ItemWidget.BuildBottomRow(row);
}

sealed class ComparableToEquipItemState : ItemViewState<ComparableToEquipItemWidget>, IItemState
{
    public override WidgetViewReference View => UiConstants.Views.Items.ComparableItem;

    /// <summary>
    /// The card does not show a mark for deletion, even if the item has one.
    /// </summary>
    public bool IsMarkedToDelete => false;

    protected override string ItemGuid => Widget.ItemGuid;

    public void OnClick() => Widget.OnClick?.Invoke();

    /// <summary>
    /// The list passes no size and gets 180 by 180; the panel of the chosen item passes 250 by 250.
    /// </summary>
    protected override WidgetSize CalculateSize() =>
        Widget.Size ?? WidgetSize.Fixed(ComparableToEquipItemWidget.EMPTY_CONTAINER_WIDTH, ComparableToEquipItemWidget.EMPTY_CONTAINER_HEIGHT);
}
