/*
 * Shows one boost of a buff as a row, with the state passing the parts of a BoostItemInfo to the
 * view and turning its types into strings.
 */
using Game.Domain.Boosts;
using Game.UI.Views.Buffs;
using Velmora.Numerics;

namespace Game.UI.Widgets.Buffs;

/// <summary>One thing that a buff does.</summary>
public sealed class BuffBoostItemWidget(BoostItemInfo item, int order) : StatefulWidget
{
    public BoostItemInfo Item => item;

    public int Order => order;
}

sealed class BuffBoostItemState : ViewState<BuffBoostItemWidget>, IBuffBoostItemState
{
    public override WidgetViewReference View => UiConstants.Views.Buffs.BuffBoostItem;

    public string StatKey => Widget.Item.StatKey;

    public string OutputType => Widget.Item.OutputType.ToString();

    public string BoostType => Widget.Item.Item.Type.ToString();

    public BigDouble BoostValue => Widget.Item.Item.Value;

    /// <summary>
    /// BuffItemState numbers rows from 0, so the first row counts as even.
    /// </summary>
    public bool IsEven => Widget.Order % 2 == 0;
}
