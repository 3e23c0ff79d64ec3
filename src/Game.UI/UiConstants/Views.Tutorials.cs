/*
 * Addresses the shooting tip and the tutorial popup; Views.Tutorial is a separate view outside
 * this folder.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Tutorials
        {
            public static readonly WidgetViewReference TutorialShootingTip = Make("ui/Tutorials/Tutorial Shooting Tip");
            public static readonly WidgetViewReference TutorialPopup = Make("ui/Tutorials/Tutorial Popup");
        }
    }
}
