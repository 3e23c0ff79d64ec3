/*
 * Shows the stats of an item and offers a new roll, an upgrade and taking it off. The first two
 * only start a flow, while UnEquip sends its command and closes the page. Upgrading depends on
 * Slot, which is null while the item is not worn.
 */
using Engine.Ecs;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.UI.Flows.Items;
using Game.UI.Views.Items;

namespace Game.UI.Widgets.Items;

/// <summary>All about an item of the player, and what can be done with it.</summary>
public sealed class ItemPageWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;

    public Action? OnClose { get; init; }
}

sealed class ItemPageState : ItemViewState<ItemPageWidget>, IItemPageState
{
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly World world;

    public ItemPageState()
    {
        MainStatPanel = CreateChild(() => ItemStatRows.Build(Item.MainStats));
        BonusStatsPanel = CreateChild(() => ItemStatRows.Build(Item.BonusStats));
    }

    public override WidgetViewReference View => UiConstants.Views.Items.ItemPage;

    public int MaxLevel => Item.MaxPossibleLevel;

    public bool HasBonus => Item.BonusStats.Any();

    public bool CanUnEquip => Item.IsEquipped;

    /// <summary>
    /// The pattern fails on null as well, so an item that is not worn gives false. The price plays
    /// no part here.
    /// </summary>
    public bool CanUpgrade => Slot is { AtMaxLevel: false };

    /// <summary>
    /// The null case must come first, because OfLevel reads the slot's properties.
    /// </summary>
    public string Obstacle => Slot == null ? ItemObstacle.NotWorn : ItemObstacle.OfLevel(Slot);

    public IState MainStatPanel { get; }

    public IState BonusStatsPanel { get; }

    protected override string ItemGuid => Widget.ItemGuid;

    EquippedSlotModel? Slot => Item.EquippedSlotKey is { } key ? slots.Get(key) : null;

    public void ReRollStats() => world.InitiateFlow(new OpenReRollMenuFlow(Item.Guid));

    public void Upgrade()
    {
        // CanUpgrade is true only with a slot, which is what makes the null-forgiving Slot! hold.
        if (CanUpgrade)
            world.InitiateFlow(new OpenItemUpgradeMenuFlow(Slot!.Key));
    }

    public void UnEquip()
    {
        if (!CanUnEquip)
            return;
        world.Execute(new UnEquipItemCommand(Item.Guid));
        Widget.OnClose?.Invoke();
    }
}
