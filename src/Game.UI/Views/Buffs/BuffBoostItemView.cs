/*
 * Publishes one boost that a buff gives: the stat it acts on, its types and its value. The value
 * goes out in two scales, and the output type goes with them.
 */
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Buffs;

public interface IBuffBoostItemState
{
    string StatKey { get; }

    string OutputType { get; }

    string BoostType { get; }

    /// <summary>
    /// A percentage is held here as a fraction: 0.24 goes out as 0.24 in boost_value and as 24 in
    /// boost_value_percent.
    /// </summary>
    BigDouble BoostValue { get; }

    bool IsEven { get; }
}

public sealed class BuffBoostItemView : AutoView<IBuffBoostItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stat_key", () => State.StatKey, "WeaponExtraFireRatePercent"),
        this.Variable("output_type", () => State.OutputType, BoostOutputType.Percent),
        this.Variable("boost_type", () => State.BoostType, BoostType.Additive),
        this.Variable("boost_value", () => State.BoostValue, 0.24),
        this.Variable("boost_value_percent", () => State.BoostValue * 100, 24),
        this.Variable("is_even", () => State.IsEven, true),
    ];
}
