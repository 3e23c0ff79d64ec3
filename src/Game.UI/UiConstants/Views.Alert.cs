/*
 * Holds the references for the alert dialog and its buttons. The positive and negative buttons are
 * views of their own, apart from the dialog's.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Alert
        {
            public static readonly WidgetViewReference Dialog = Make("ui/Alert/Alert Dialog");
            public static readonly WidgetViewReference ButtonPositive = Make("ui/Alert/Alert Dialog Button Positive");
            public static readonly WidgetViewReference ButtonNegative = Make("ui/Alert/Alert Dialog Button Negative");
        }
    }
}
