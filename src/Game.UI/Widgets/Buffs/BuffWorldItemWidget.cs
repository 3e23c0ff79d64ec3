using Engine.Widgets.Layout;
using Game.Domain.Buffs;
using Game.UI.Views.Buffs;

namespace Game.UI.Widgets.Buffs;

/// <summary>The icon of a buff, with its stacks and the time that it has left.</summary>
public sealed class BuffWorldItemWidget(AliveBuffModel buff, WidgetViewReference view) : StatefulWidget
{
    public AliveBuffModel Buff => buff;

    public WidgetViewReference ViewReference => view;

    /// <summary>The icons of the buffs on a hero or an enemy, but for the hidden ones.</summary>
    public static RowWidget Row(AliveBuffsModel buffs, string targetGuid, WidgetViewReference view, int most = int.MaxValue) => new(
    [
        .. buffs.SelectByTarget(targetGuid).Where(static buff => !buff.IsHidden).Take(most)
            .Select(buff => new BuffWorldItemWidget(buff, view) { Key = Key.Of(buff) }),
    ])
    { Gap = 6, Fills = true };
}

sealed class BuffWorldItemState : ViewState<BuffWorldItemWidget>, IBuffWorldItemState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public string BuffKey => Widget.Buff.Key;

    public float MaxDuration => Widget.Buff.MaxDuration;

    public float CurrentDuration => Widget.Buff.FirstDuration;

    public int Stacks => Widget.Buff.Stacks;

    public bool IsTimed => Widget.Buff.IsTimed;
}
