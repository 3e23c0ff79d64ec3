using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Items;

public interface IItemReRollMenuState
{
    string ItemKey { get; }

    string Rarity { get; }

    string WeaponType { get; }

    int Level { get; }

    /// Why there is nothing to draw anew.
    string Obstacle { get; }

    /// What the player lacks of the price.
    BigDouble Shortage { get; }

    IState StatsPanel { get; }

    IState CostButtonPanel { get; }

    void ReRoll();
}

public sealed class ItemReRollMenuView : AutoView<IItemReRollMenuState>
{
    [ViewPart] readonly ViewPanel statsPanel;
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

    protected override AutoViewEventBinding[] Events => [this.Event("re_roll", () => State.ReRoll())];

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsPanel);
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
