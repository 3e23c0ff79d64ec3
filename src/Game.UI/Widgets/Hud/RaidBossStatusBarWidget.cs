/*
 * Joins two sources for one boss: the health and the cast come from the widget's dynamic data, the
 * buffs from the model of living buffs. The buffs sit in a child state with its own build method.
 */
using Game.Domain.Buffs;
using Game.Domain.Units;
using Game.ECS.DynamicData;
using Game.UI.Views.Hud;
using Game.UI.Widgets.Buffs;
using Game.UI.Widgets.Overlays;
using Velmora.Numerics;

namespace Game.UI.Widgets.Hud;

/// <summary>Who the raid boss is, how much health is left, which buffs act on the boss, and which skill is being cast.</summary>
public sealed class RaidBossStatusBarWidget(RaidBossStatusBarUiDynamicData data) : DynamicDataWidget<RaidBossStatusBarUiDynamicData>(data);

sealed class RaidBossStatusBarState : ViewState<RaidBossStatusBarWidget>, IRaidBossStatusBarState
{
    [Inject] readonly AliveBuffsModel aliveBuffs;

    /// <summary>
    /// Only the method is handed over here; the unit is read when the row is built.
    /// </summary>
    public RaidBossStatusBarState() => BuffsState = CreateChild(BuildBuffs);

    public override WidgetViewReference View => UiConstants.Views.ProgressBars.RaidBossStatusBar;

    public string UnitKey => Unit.Key;

    public string SpawnKey => Unit.Spawn;

    public BigDouble CurrentHealth => Unit.CurrentHealth;

    public BigDouble MaxHealth => Unit.MaxHealth;

    public bool IsCastingAbility => Widget.Data.IsCasting.Value;

    public string SkillKey => Widget.Data.SkillKey.Value;

    public float CastProgress => Widget.Data.CastProgress.Value;

    public IState BuffsState { get; }

    /// <summary>
    /// Read from the data each time and not stored, so the members that use it follow if the data
    /// come to hold another unit.
    /// </summary>
    AliveUnitModel Unit => Widget.Data.Unit.Value;

    /// <summary>
    /// The row is asked for by the unit's Guid, not its key, which units of one kind could share.
    /// </summary>
    Widget BuildBuffs() => BuffWorldItemWidget.Row(aliveBuffs, Unit.Guid, UiConstants.Views.Buffs.BossWorldItem);
}
