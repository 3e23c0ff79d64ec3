/*
 * Presents one special order's boss: spawn, rarity, whether the player has beaten them before, and
 * a row of their skills. The widget carries just the order key. The state looks the order up by
 * that key and reaches both the boss and the forerunner through it, reading the models afresh and
 * keeping no copy of its own.
 */
using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.SpecialOrders;
using Game.Domain.Units;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Skills;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The boss of a special order, and when the player can fight them.</summary>
public sealed class HubMenuBossItemWidget(string orderKey) : StatefulWidget
{
    public string OrderKey => orderKey;
}

sealed class HubMenuBossItemState : ViewState<HubMenuBossItemWidget>, IHubMenuBossItemState
{
    const float SkillGap = 14;

    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly UnitsModel units;

    public HubMenuBossItemState() => SkillsState = CreateChild(BuildSkills);

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBossItem;

    public string BossSpawn => Boss.Spawn;

    public UnitRarity BossRarity => Boss.Rarity;

    public bool IsDefeated => Boss.DefeatedAtLeastOnce;

    /// <summary>
    /// The arms are tried from the top, so an order open today reads Today even if its forerunner
    /// is still unbeaten. A null forerunner cannot match the second pattern, so an order with no
    /// condition falls through to Later.
    /// </summary>
    public BossVisit Visit => this switch
    {
        { Order.AvailableForSelection: true } => BossVisit.Today,
        { Forerunner.DefeatedAtLeastOnce: false } => BossVisit.Locked,
        _ => BossVisit.Later,
    };

    public string ForerunnerSpawn => Forerunner?.Spawn ?? "";

    public IState SkillsState { get; }

    SpecialOrderModel Order => specialOrders.Get(Widget.OrderKey);

    UnitModel Boss => units.Get(Order.BossKey);

    // Who has to be beaten before this one comes.
    UnitModel? Forerunner => Order.ConditionBossKey is { } key && units.TryGet(key, out var boss) ? boss : null;

    RowWidget BuildSkills() => new(Order.BossSkillsKeys.Select(static skill => new SkillRaidBossItemWidget(skill))) { Align = Alignment.End, Gap = SkillGap, Fills = true };
}
