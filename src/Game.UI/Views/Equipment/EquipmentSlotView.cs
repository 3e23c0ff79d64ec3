/*
 * Shows one equipment slot and the item in it, if there is one. Item details go out as variables
 * along with a worth computed from the rarity, and two events let the state open the item's page
 * or a list of comparable items.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Equipment;

public interface IEquipmentSlotState
{
    string SlotKey { get; }

    string ItemKey { get; }

    /// <summary>
    /// With an item in the slot this has to name an ItemsRarity member in the same case, or
    /// Enum.Parse throws while worth is read. An empty slot gives worth 0 without parsing, so the
    /// name does not matter there for worth.
    /// </summary>
    string Rarity { get; }

    string SlotType { get; }

    int Level { get; }

    bool HasItem { get; }

    bool Notify { get; }

    void OpenItemPage();

    void OpenComparableItemsList();
}

public sealed class EquipmentSlotView : AutoView<IEquipmentSlotState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("slot_key", () => State.SlotKey, "Slot_Head"),
        this.Variable("slot_type", () => State.SlotType, SlotType.Head),
        this.Variable("has_item", () => State.HasItem),
        this.Variable("item_key", () => State.ItemKey, "Item1"),
        this.Variable("notify", () => State.Notify),
        this.Variable("level", () => State.Level, 1),
        this.Variable("rarity", () => State.Rarity, ItemsRarity.Common),
        // Rises with every better item, from nothing on.
        this.Variable("worth", () => State.HasItem ? (int)Enum.Parse<ItemsRarity>(State.Rarity) : 0, 1),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("ope_item_page", () => State.OpenItemPage()),
        this.Event("open_comparable_items_list", () => State.OpenComparableItemsList()),
    ];
}
