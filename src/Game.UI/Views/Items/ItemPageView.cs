/*
 * Shows one item in detail, with its key, rarity, level and what may be done with it. Plain values
 * go out as variables, the main and bonus stats are child states passed to their panels in Render,
 * and three events lead back to the state.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Items;

public interface IItemPageState
{
    string ItemKey { get; }

    string Rarity { get; }

    string WeaponType { get; }

    int Level { get; }

    /// <summary>How far items of this rarity can be raised.</summary>
    int MaxLevel { get; }

    bool HasBonus { get; }

    bool CanUnEquip { get; }

    /// <summary>
    /// Bound apart from Obstacle: the view does not derive one from the other, so the state has to
    /// keep them consistent.
    /// </summary>
    bool CanUpgrade { get; }

    /// <summary>Why it can't be upgraded.</summary>
    string Obstacle { get; }

    IState MainStatPanel { get; }

    IState BonusStatsPanel { get; }

    void ReRollStats();

    void Upgrade();

    void UnEquip();
}

public sealed class ItemPageView : AutoView<IItemPageState>
{
    [ViewPart] readonly ViewPanel mainStatPanel;
    [ViewPart] readonly ViewPanel bonusStatsPanel;

    /// <summary>
    /// Here the rarity is bound as rarity, whereas ItemPurchaseView calls it item_rarity, so a
    /// layout cannot swap the two views unchanged.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("item_key", () => State.ItemKey, "SG_Head"),
        this.Variable("rarity", () => State.Rarity, ItemsRarity.Legendary),
        this.Variable("level", () => State.Level, 42),
        this.Variable("max_level", () => State.MaxLevel, 100),
        this.Variable("has_bonus", () => State.HasBonus, true),
        this.Variable("can_un_equip", () => State.CanUnEquip, true),
        this.Variable("can_upgrade", () => State.CanUpgrade, true),
        this.Variable("obstacle", () => State.Obstacle),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.SG),
    ];

    /// <summary>
    /// The handlers forward directly; the Can flags are only bound as variables and are not
    /// consulted here.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("re_roll_stats", () => State.ReRollStats()),
        this.Event("un_equip", () => State.UnEquip()),
        this.Event("upgrade", () => State.Upgrade()),
    ];

    /// <summary>
    /// The bonus panel gets its state whatever HasBonus says, so BonusStatsPanel is read on items
    /// without a bonus too.
    /// </summary>
    protected override void Render()
    {
        base.Render();
        mainStatPanel.Render(State.MainStatPanel);
        bonusStatsPanel.Render(State.BonusStatsPanel);
    }
}
