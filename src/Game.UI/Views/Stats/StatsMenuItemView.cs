using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Stats;

public interface IStatsMenuItemState
{
    string StatOutputType { get; }

    string StatKey { get; }

    BigDouble StatValue { get; }

    void ShowDetails();
}

public sealed class StatsMenuItemView : AutoView<IStatsMenuItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stat_key", () => State.StatKey, "HeroDamage"),
        this.Variable("stat_value", () => State.StatValue, 612),
        this.Variable("stat_value_percent", () => State.StatValue * 100, 25),
        this.Variable("stat_output_type", () => State.StatOutputType, BoostOutputType.Value),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("show_details", () => State.ShowDetails())];
}
