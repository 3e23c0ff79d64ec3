/*
 * Addresses the unit intro, the enemies panel and the spawns item.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Units
        {
            public static readonly WidgetViewReference UnitIntro = Make("ui/Units/Unit Intro");
            /// <summary>
            /// Of these addresses, this one alone ends in "View".
            /// </summary>
            public static readonly WidgetViewReference EnemiesUnitsPanel = Make("ui/Units/Enemies Units Panel View");
            public static readonly WidgetViewReference UnitSpawnsItem = Make("ui/Units/Unit Spawns Item");
        }
    }
}
