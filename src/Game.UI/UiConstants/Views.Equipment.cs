/*
 * Names the equipment views under ui/Equipment. Each address ends in "View", a suffix that the
 * field names leave out, so it has to be kept when an address is edited.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Equipment
        {
            public static readonly WidgetViewReference EquipmentMenu = Make("ui/Equipment/Equipment Menu View");
            public static readonly WidgetViewReference EquipmentPageContent = Make("ui/Equipment/Equipment Page Content View");
            public static readonly WidgetViewReference EquipmentSlot = Make("ui/Equipment/Equipment Slot View");
            public static readonly WidgetViewReference EquipmentDismantleMenu = Make("ui/Equipment/Equipment Dismantle Menu View");
        }
    }
}
