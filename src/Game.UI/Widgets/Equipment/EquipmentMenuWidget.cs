/*
 * Stacks one equipment panel for each entry of WeaponTypes and offers the actions that span them
 * all: equipping every slot, opening the dismantle menu and opening the help. Flags and the
 * mission number are worked out from the models at each read, so the state stores nothing but its
 * child. What concerns a single weapon type is left to its panel.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.UI.Flows.Items;
using Game.UI.Flows.Tutorial;
using Game.UI.Views.Equipment;

namespace Game.UI.Widgets.Equipment;

/// <summary>The equipment of all types of weapons.</summary>
public sealed class EquipmentMenuWidget : StatefulWidget;

sealed class EquipmentMenuState : ViewState<EquipmentMenuWidget>, IEquipmentMenuState
{
    const float Gap = 14;

    // Nobody carries a hand grenade pistol.
    static readonly WeaponType[] WeaponTypes = [WeaponType.SMG, WeaponType.MG, WeaponType.AR, WeaponType.SG, WeaponType.SR, WeaponType.RL];

    [Inject] readonly World world;
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly LocationsModel locations;

    public EquipmentMenuState() => Content = CreateChild(BuildContent);

    public override WidgetViewReference View => UiConstants.Views.Equipment.EquipmentMenu;

    public bool CanAutoDelete => items.NotEquippedItems.Count > 0;

    public bool CanEquipBest => slots.AnyCanFastEquip;

    public IState Content { get; }

    /// <summary>
    /// Zero means that there is no mission to name: the player already has an item, no mission
    /// drops gear, or the first one that does has been completed. With no items and gear in
    /// missions 4 and 7, the result is 4, and after mission 4 is completed it is 0, not 7.
    /// </summary>
    public int FirstGearMission => items.Values.Count == 0 && FindFirstMissionWithGear() is { IsCompletedOnce: false } mission ? mission.LevelNumber : 0;

    public void OpenAutoDelete() => world.InitiateFlow(new OpenEquipmentDismantleMenuFlow());

    public void EquipBest()
    {
        // One slot that can gain is enough to send the command for all slots, without asking each
        // one.
        if (CanEquipBest)
            foreach (var slot in slots.Values)
                world.Execute(new FastEquipItemSetCommand(slot.Key));
    }

    public void OpenInfo() => world.InitiateFlow(new OpenTutorialPopupFlow(CoreConstants.TutorialMessages.EQUIPMENT_INFO));

    /// <summary>
    /// Only locations with a campaign key count. The lowest level number wins, whatever the order
    /// in the model.
    /// </summary>
    LocationModel? FindFirstMissionWithGear() =>
        locations.Values.Where(static location => location.CampaignKey != null && location.VictoryDrops.Any(static drop => drop is ItemDropDef)).MinBy(static location => location.LevelNumber);

    static ColumnWidget BuildContent() => new(WeaponTypes.Select(static type => new EquipmentSetPanelWidget(type)))
    {
        Align = Alignment.Centre,
        CrossAlign = Alignment.Centre,
        Gap = Gap,
        Fills = true,
    };
}
