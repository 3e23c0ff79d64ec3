using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Items;

public interface IItemUpgradeMenuState
{
    string ItemKey { get; }

    string Rarity { get; }

    string WeaponType { get; }

    int Level { get; }

    /// Why there is no next level.
    string Obstacle { get; }

    /// What the player lacks of the price.
    BigDouble Shortage { get; }

    IState MainStatsPanel { get; }

    IState BonusStatsPanel { get; }

    IState CostButtonPanel { get; }

    void Upgrade();
}

public sealed class ItemUpgradeMenuView : AutoView<IItemUpgradeMenuState>
{
    [ViewPart] readonly ViewPanel mainStatsPanel;
    [ViewPart] readonly ViewPanel bonusStatsPanel;
    [ViewPart] readonly ViewPanel costButtonPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("item_key", () => State.ItemKey, "RL_Head"),
        this.Variable("item_rarity", () => State.Rarity, ItemsRarity.Rare),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.RL),
        this.Variable("level", () => State.Level, 42),
        this.Variable("obstacle", () => State.Obstacle),
        this.Variable("shortage", () => State.Shortage),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("upgrade", () => State.Upgrade())];

    protected override void Render()
    {
        base.Render();
        mainStatsPanel.Render(State.MainStatsPanel);
        bonusStatsPanel.Render(State.BonusStatsPanel);
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
