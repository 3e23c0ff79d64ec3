/*
 * Holds the view reference of the alert notification, apart from those of the alert dialog.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class AlertNotifications
        {
            public static readonly WidgetViewReference AlertNotification = Make("ui/AlertNotifications/Alert Notification");
        }
    }
}
