/*
 * Keeps the addresses of the burst menu and the burst item, each built once through Make.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Bursts
        {
            public static readonly WidgetViewReference BurstMenu = Make("ui/Bursts/Burst Menu");
            public static readonly WidgetViewReference BurstItem = Make("ui/Bursts/Burst Item");
        }
    }
}
