/*
 * Shows one item as a clickable entry with its key, rarity, level, weapon type and deletion mark.
 * The mark is read-only here: a click goes to OnClick, and the state decides whether it selects,
 * marks or does something else.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Items;

public interface IItemState
{
    string ItemKey { get; }

    string Rarity { get; }

    string WeaponType { get; }

    int Level { get; }

    bool IsMarkedToDelete { get; }

    void OnClick();
}

public sealed class ItemView : AutoView<IItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("item_key", () => State.ItemKey, "Item1"),
        this.Variable("rarity", () => State.Rarity, ItemsRarity.Common),
        this.Variable("level", () => State.Level, 1),
        this.Variable("is_marked_to_delete", () => State.IsMarkedToDelete),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("on_click", () => State.OnClick())];
}
