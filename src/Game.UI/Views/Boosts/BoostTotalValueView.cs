/*
 * Publishes the total of one stat, both as it is and multiplied by 100, together with its key and
 * output type.
 */
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Boosts;

public interface IBoostTotalValueState
{
    string StatKey { get; }

    string StatOutputType { get; }

    /// <summary>
    /// Must not be multiplied beforehand: 0.25 already becomes 25 in stat_value_percent.
    /// </summary>
    BigDouble StatValue { get; }
}

public sealed class BoostTotalValueView : AutoView<IBoostTotalValueState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stat_key", () => State.StatKey, "HeroDamage"),
        this.Variable("stat_value", () => State.StatValue, 612),
        this.Variable("stat_value_percent", () => State.StatValue * 100, 25),
        this.Variable("stat_output_type", () => State.StatOutputType, BoostOutputType.Value),
    ];
}
