using Engine.Ecs;
using Game.Domain.Items;
using Game.Domain.Stats;
using Game.UI.Views.Stats;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// <summary>A bonus of an item that can be locked, so that it stays when the others are drawn anew.</summary>
public sealed class ItemStatsItemWidget(StatItemBoost statItemBoost, WidgetViewReference view, string itemGuid) : StatefulWidget
{
    public StatItemBoost StatItemBoost => statItemBoost;

    public WidgetViewReference View => view;

    public string ItemGuid => itemGuid;

    /// <summary>Whether the bonus was just drawn.</summary>
    public bool IsNew { get; init; }
}

sealed class ItemStatsItemState : ViewState<ItemStatsItemWidget>, IItemStatsItemState
{
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.View;

    public BigDouble StatValue => Widget.StatItemBoost.AsRead(Widget.StatItemBoost.CurrentValue);

    public BigDouble PreviewStatValue => Widget.StatItemBoost.AsRead(Widget.StatItemBoost.PreviewValue);

    public string ParameterType => Widget.StatItemBoost.Parameter;

    public string BoostType => Widget.StatItemBoost.Type.ToString();

    public bool IsPercent => Widget.StatItemBoost.IsPercent();

    public string Rarity => Widget.StatItemBoost.Rarity;

    public bool StatLockedForDelete => Stat is { LockedForDelete: true };

    public bool CanClick => Stat != null;

    // A locked bonus outlives the roll in which it was new.
    public bool IsNew { get; private set; }

    ItemStatModel? Stat => items.GetByGuid(Widget.ItemGuid).Stats.FirstOrDefault(stat => stat.Guid == Widget.StatItemBoost.StatGuid);

    public void LockStatForDelete()
    {
        if (Stat is { } stat)
            world.Execute(new ToggleLockStatCommand(stat.Guid, Widget.ItemGuid));
    }

    protected override void InitState() => IsNew = Widget.IsNew;
}
