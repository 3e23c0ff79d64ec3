/*
 * Lists the addresses under ui/MainMenu. Despite the folder's name, they cover controls and
 * displays for play: aiming, casting, reloading, wounds and the progress of missions, towers and
 * special orders. The raid boss status bar lies in the same folder but is declared in
 * ProgressBars.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class MainMenu
        {
            /// <summary>
            /// Views has a Screen as well. Inside this class the bare name means this field, the
            /// main menu container.
            /// </summary>
            public static readonly WidgetViewReference Screen = Make("ui/MainMenu/Main Menu Container");
            public static readonly WidgetViewReference PauseBtn = Make("ui/MainMenu/Main Menu Pause Button");
            public static readonly WidgetViewReference AutoAimBtn = Make("ui/MainMenu/Main Menu Auto Aim Button");
            public static readonly WidgetViewReference AutoCastBtn = Make("ui/MainMenu/Main Menu Auto Cast Button");
            /// <summary>
            /// The address has no "Main Menu" prefix, unlike its neighbours.
            /// </summary>
            public static readonly WidgetViewReference TouchZone = Make("ui/MainMenu/Touch Zone");
            public static readonly WidgetViewReference ReloadBar = Make("ui/MainMenu/Main Menu Reload Bar");
            public static readonly WidgetViewReference Wounds = Make("ui/MainMenu/Main Menu Wounds");
            public static readonly WidgetViewReference MissionProgression = Make("ui/MainMenu/Main Menu Mission Progression");
            public static readonly WidgetViewReference TowerProgression = Make("ui/MainMenu/Main Menu Tower Progression");
            public static readonly WidgetViewReference StealthPuzzleProgression = Make("ui/MainMenu/Main Menu Stealth Puzzle Progression");
            public static readonly WidgetViewReference SkillCast = Make("ui/MainMenu/Main Menu Skill Cast");
            public static readonly WidgetViewReference SpecialOrderProgression = Make("ui/MainMenu/Main Menu Special Order Progression");
            /// <summary>
            /// This field keeps the "MainMenu" prefix that the other fields leave to the class
            /// name.
            /// </summary>
            public static readonly WidgetViewReference MainMenuActivateAimButton = Make("ui/MainMenu/Main Menu Activate Aim Button");
        }
    }
}
