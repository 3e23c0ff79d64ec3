namespace Game.UI.Widgets.Equipment;

/// The screen on which the player takes items apart.
public sealed class EquipmentDismantleMenuScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
