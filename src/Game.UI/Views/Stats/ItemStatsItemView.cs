/*
 * Shows one stat of an item with its present and its preview value, and passes the wish to lock it
 * for deletion to the state.
 */
using Game.Domain.Definitions;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Views.Stats;

public interface IItemStatsItemState
{
    BigDouble StatValue { get; }

    BigDouble PreviewStatValue { get; }

    string ParameterType { get; }

    string BoostType { get; }

    /// <summary>Whether the values are hundredths.</summary>
    bool IsPercent { get; }

    string Rarity { get; }

    bool StatLockedForDelete { get; }

    bool CanClick { get; }

    bool IsNew { get; }

    void LockStatForDelete();
}

public sealed class ItemStatsItemView : AutoView<IItemStatsItemState>
{
    /// <summary>
    /// The values go out unscaled with is_percent beside them, so 12 with the flag set means 12
    /// hundredths. The flag is not derived from boost_type; the state has to keep the two in step.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("value", () => State.StatValue, 12),
        this.Variable("preview_stat_value", () => State.PreviewStatValue, 13),
        this.Variable("parameter_type", () => State.ParameterType, "HeroDamage"),
        this.Variable("boost_type", () => State.BoostType, BoostType.AdditivePercent),
        this.Variable("is_percent", () => State.IsPercent, true),
        this.Variable("rarity", () => State.Rarity, StatsRarity.Rare),
        this.Variable("stat_locked_for_delete", () => State.StatLockedForDelete),
        this.Variable("can_click", () => State.CanClick, true),
        this.Variable("is_new", () => State.IsNew),
    ];

    /// <summary>
    /// CanClick is not looked at here, and the lock shows only through StatLockedForDelete.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("lock_stat_for_delete", () => State.LockStatForDelete())];
}
