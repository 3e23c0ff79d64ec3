/*
 * Publishes one boost of a list: its key, category, boost type, output type and value. The value
 * goes out both as it is and multiplied by 100, with the output type beside them.
 */
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Boosts;

public interface IBoostItemState
{
    string LocalizationKey { get; }

    string Category { get; }

    string BoostType { get; }

    string OutputType { get; }

    /// <summary>
    /// Kept unscaled, because the view does the multiplication: 0.15 goes out as 0.15 in value and
    /// as 15 in value_percent.
    /// </summary>
    BigDouble Value { get; }

    bool IsEven { get; }
}

public sealed class BoostItemView : AutoView<IBoostItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("value", () => State.Value, 25),
        this.Variable("value_percent", () => State.Value * 100, 15),
        this.Variable("localization_key", () => State.LocalizationKey, "BOOST_LEVEL_BONUS"),
        this.Variable("category", () => State.Category, "LEVEL"),
        this.Variable("boost_type", () => State.BoostType, BoostType.Additive),
        this.Variable("output_type", () => State.OutputType, BoostOutputType.Value),
        this.Variable("is_even", () => State.IsEven, true),
    ];
}
