/*
 * Shows one stat as a number with a preview or as a text, with an optional distance, and gives the
 * state a way to raise an event on the element.
 */
using Game.Domain.Definitions;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Stats;

public interface IStatsItemState
{
    string StatKey { get; }

    string? Distance { get; }

    string Rarity { get; }

    string? TextValue { get; }

    BigDouble Value { get; }

    BigDouble PreviewValue { get; }

    bool Boosted { get; }

    Action? OnUpgraded { set; }

    string BoostType { get; }

    /// <summary>Whether the values are hundredths.</summary>
    bool IsPercent { get; }
}

public sealed class StatsItemView : AutoView<IStatsItemState>
{
    /// <summary>
    /// Null and empty count alike for Distance and TextValue: the string goes out empty and its
    /// flag is false. The number goes out even when a text is set, so the element has to go by
    /// is_text_value.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stat_key", () => State.StatKey, "HeroDamage"),
        this.Variable("value", () => State.Value, 612),
        this.Variable("preview_value", () => State.PreviewValue, 640),
        this.Variable("text_value", () => State.TextValue ?? ""),
        this.Variable("boost_type", () => State.BoostType, BoostType.Additive),
        this.Variable("is_percent", () => State.IsPercent),
        this.Variable("boosted", () => State.Boosted, true),
        this.Variable("with_distance", () => !string.IsNullOrEmpty(State.Distance)),
        this.Variable("is_text_value", () => !string.IsNullOrEmpty(State.TextValue)),
        this.Variable("distance", () => State.Distance ?? "", WeaponRange.Near),
        this.Variable("stat_rarity", () => State.Rarity, StatsRarity.Common),
    ];

    /// <summary>
    /// Here the call runs from state to view: the state is handed a delegate and invokes it to
    /// raise on_upgraded. The property accepts null, so the state should check before it invokes.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.EventInvoker("on_upgraded", raise => State.OnUpgraded = raise)];
}
