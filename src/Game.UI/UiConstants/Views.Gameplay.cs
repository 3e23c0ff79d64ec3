/*
 * Addresses three views for a running or ending mission.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Gameplay
        {
            /// <summary>
            /// The address itself contains the short form "Btn", unlike the button addresses under
            /// ui/MainMenu, which spell out "Button".
            /// </summary>
            public static readonly WidgetViewReference PauseResumeBtn = Make("ui/Gameplay/Pause Resume Btn");
            public static readonly WidgetViewReference MissionFailedScreen = Make("ui/Gameplay/Mission Failed Screen");
            public static readonly WidgetViewReference MissionEnd = Make("ui/Gameplay/Mission End View");
        }
    }
}
