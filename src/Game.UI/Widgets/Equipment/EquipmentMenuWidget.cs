namespace Game.UI.Widgets.Equipment;

/// The equipment of all types of weapons.
public sealed class EquipmentMenuWidget : StatefulWidget;
