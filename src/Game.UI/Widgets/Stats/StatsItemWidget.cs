using Engine.Ecs;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.UI.Views.Stats;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// <summary>A line that shows one number of a hero, a weapon or an item, and what it will be after the next step.</summary>
public sealed class StatsItemWidget(StatItemBoost statItemBoost, bool boosted) : StatefulWidget
{
    public StatItemBoost StatItemBoost => statItemBoost;

    /// <summary>Whether there is a next step.</summary>
    public bool Boosted => boosted;

    /// <summary>The range of a weapon, for lines about it.</summary>
    public string? Distance { get; init; }

    /// <summary>Stands in place of the number.</summary>
    public string? TextValue { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Stats.StatShortItem;
}

sealed class StatsItemState : ViewState<StatsItemWidget>, IStatsItemState
{
    [Inject] readonly EventChannel<HeroLevelUpEvent> levelUps;

    public override WidgetViewReference View => Widget.ViewReference;

    public string StatKey => Widget.StatItemBoost.Parameter;

    public string? Distance => Widget.Distance;

    public string Rarity => Widget.StatItemBoost.Rarity;

    public string? TextValue => Widget.TextValue;

    public BigDouble Value => Widget.StatItemBoost.AsRead(Widget.StatItemBoost.CurrentValue);

    public BigDouble PreviewValue => Widget.StatItemBoost.AsRead(Widget.StatItemBoost.PreviewValue);

    public bool Boosted => Widget.Boosted;

    public Action? OnUpgraded { private get; set; }

    public string BoostType => Widget.StatItemBoost.Type.ToString();

    public bool IsPercent => Widget.StatItemBoost.IsPercent();

    protected override void InitState() => levelUps.Subscribe(StateLifetime, _ => OnUpgraded?.Invoke());
}
