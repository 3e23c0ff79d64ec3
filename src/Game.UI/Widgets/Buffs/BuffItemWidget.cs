/*
 * Shows one active buff, found by its guid, with a column of its boosts beneath. The buff's key,
 * stacks and times come from AliveBuffsModel through one computed lookup, while the boosts are
 * handed in by the caller and become one BuffBoostItemWidget each.
 */
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.UI.Views.Buffs;

namespace Game.UI.Widgets.Buffs;

/// <summary>A buff on a hero, the time that it has left, and what it does.</summary>
public sealed class BuffItemWidget(string buffGuid, BoostItemInfo[] boostItems) : StatefulWidget
{
    public string BuffGuid => buffGuid;

    public BoostItemInfo[] BoostItems => boostItems;
}

sealed class BuffItemState : ViewState<BuffItemWidget>, IBuffItemState
{
    [Inject] readonly AliveBuffsModel aliveBuffs;

    readonly Computed<AliveBuffModel> buff;
    readonly ChildState boosts;

    public BuffItemState()
    {
        buff = new(StateLifetime, () => aliveBuffs!.GetByGuid(Widget.BuffGuid));
        // The index becomes each row's order, from which the row works out whether it is even.
        boosts = CreateChild(() => new ColumnWidget(Widget.BoostItems.Select(static (item, index) => new BuffBoostItemWidget(item, index))));
    }

    public override WidgetViewReference View => UiConstants.Views.Buffs.Item;

    public string BuffKey => buff.Value.Key;

    public int Stacks => buff.Value.Stacks;

    public bool IsTimed => buff.Value.IsTimed;

    public float CurrentTime => buff.Value.FirstDuration;

    public float MaxTime => buff.Value.MaxDuration;

    public IState BoostsState => boosts;

    /// <summary>
    /// Includes the boost column, so the item's size follows the column's.
    /// </summary>
    protected override WidgetSize CalculateSize() => base.CalculateSize().Above(boosts.Size);
}
