using Engine.Ecs;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.Domain.Weapons;
using Game.UI.Views.Stats;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// A line that shows one number of a hero, a weapon or an item, and what it will be after the next step.
public sealed class StatsItemWidget(StatItemBoost statItemBoost, bool boosted) : StatefulWidget
{
    public StatItemBoost StatItemBoost => statItemBoost;

    /// Whether there is a next step.
    public bool Boosted => boosted;

    /// The range of a weapon, for lines about it.
    public string? Distance { get; init; }

    /// Stands in place of the number.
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

    public BigDouble Value => AsRead(Widget.StatItemBoost.CurrentValue);

    public BigDouble PreviewValue => AsRead(Widget.StatItemBoost.PreviewValue);

    public bool Boosted => Widget.Boosted;

    public Action? OnUpgraded { private get; set; }

    public string BoostType => Type.ToString();

    public bool IsPercent => Type != Velmora.Boosts.BoostType.Additive || IsShare;

    BoostType Type => Widget.StatItemBoost.Type;

    // Of what the rules count in shares of one, players read hundredths.
    bool IsShare =>
        Enum.TryParse<HeroParameter>(StatKey, out var heroParameter) && HeroModel.GetBoostOutputType(heroParameter) == BoostOutputType.Percent ||
        Enum.TryParse<WeaponParameter>(StatKey, out var weaponParameter) && WeaponModel.GetBoostOutputType(weaponParameter) == BoostOutputType.Percent;

    protected override void InitState() => levelUps.Subscribe(StateLifetime, _ => OnUpgraded?.Invoke());

    BigDouble AsRead(BigDouble value) => Type switch
    {
        Velmora.Boosts.BoostType.Multiplicative => (value - 1) * 100,
        Velmora.Boosts.BoostType.Additive when IsShare => value * 100,
        _ => value,
    };
}
