/*
 * Gives item views their common values. A subclass supplies only the guid, and the item is looked
 * up by it at each read, so no reference to it is kept here.
 */
using Game.Domain.Items;

namespace Game.UI.Widgets.Items;

/// <summary>What every view of an item shows of it.</summary>
abstract class ItemViewState<TWidget> : ViewState<TWidget> where TWidget : Widget
{
    [Inject] protected readonly ReceivedItemsModel items;

    public string ItemKey => Item.Key;

    public string Rarity => Item.ItemRarity.ToString();

    public string WeaponType => Item.TypeByHeroWeapon.ToString();

    public int Level => Item.Level;

    protected ReceivedItemModel Item => items.GetByGuid(ItemGuid);

    protected abstract string ItemGuid { get; }
}
