/*
 * Switches the deletion mark of all unworn items of one rarity with a single command. The state of
 * the switch is held in isMarked and is not worked out from the marks of the items.
 */
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Items;
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>Marks all items of one rarity that nobody wears.</summary>
public sealed class ItemAutoDeleteItemWidget(string rarity) : StatefulWidget
{
    public string Rarity => rarity;
}

sealed class ItemAutoDeleteItemState : ViewState<ItemAutoDeleteItemWidget>, IItemAutoDeleteItemState
{
    readonly Atom<bool> isMarked = new(false);

    [Inject] readonly EventChannel<DestroyItemsEvent> destroyed;
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Items.ItemAutoDeleteItem;

    public string Rarity => Widget.Rarity;

    public int ItemsSameRarityCount => SameRarity.Count();

    public bool IsMarked
    {
        get => isMarked.Value;
        set => isMarked.Value = value;
    }

    public bool CanMark => ItemsSameRarityCount > 0;

    /// <summary>
    /// Compares the name of the enum value as text, so Rarity must be spelt exactly like it, case
    /// included.
    /// </summary>
    IEnumerable<ReceivedItemModel> SameRarity => items.NotEquippedItems.Where(item => item.ItemRarity.ToString() == Rarity);

    public void Mark()
    {
        // The new flag is worked out from the old state, so the command comes before the switch
        // turns.
        world.Execute(new MarkItemsToDeleteCommand([.. SameRarity.Select(static item => item.Guid)], Flag: !IsMarked));
        IsMarked = !IsMarked;
    }

    /// <summary>
    /// After items are destroyed, a switch that is on stays on only if unworn items of its rarity
    /// are left; one that is off stays off.
    /// </summary>
    protected override void InitState() => destroyed.SubscribeEach(StateLifetime, _ => IsMarked &= CanMark);
}
