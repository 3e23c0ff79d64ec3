/*
 * Provides the common part of the menus that improve an item: the item's variables and the cost
 * button. ItemReRollMenuView and ItemUpgradeMenuView derive from it, adding their own event and
 * stat panels.
 */
using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Items;

/// <summary>A menu that improves an item for a price.</summary>
public interface IItemPurchaseState
{
    string ItemKey { get; }

    string Rarity { get; }

    string WeaponType { get; }

    int Level { get; }

    /// <summary>Why there is nothing to buy.</summary>
    string Obstacle { get; }

    /// <summary>What the player lacks of the price.</summary>
    BigDouble Shortage { get; }

    IState CostButtonPanel { get; }
}

/// <summary>
/// The constraint lets this class read the shared properties while a subclass sees its own wider
/// state type through State.
/// </summary>
public abstract class ItemPurchaseView<TState> : AutoView<TState> where TState : class, IItemPurchaseState
{
    [ViewPart] readonly ViewPanel costButtonPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("item_key", () => State.ItemKey, "MG_Body"),
        this.Variable("item_rarity", () => State.Rarity, ItemsRarity.Epic),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.MG),
        this.Variable("level", () => State.Level, 42),
        this.Variable("obstacle", () => State.Obstacle),
        this.Variable("shortage", () => State.Shortage),
    ];

    /// <summary>
    /// An override must call this through base.Render, or the cost button gets no state.
    /// </summary>
    protected override void Render()
    {
        base.Render();
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
