/*
 * Gathers the status and health bars in one place, mostly by taking over references that World has
 * already built. Reading World fills its fields first, and World reads nothing from here, so no
 * value is taken too early.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class ProgressBars
        {
            public static readonly WidgetViewReference NormalUnitHealthBar = World.UnitHealthBar;
            public static readonly WidgetViewReference MinibossHealthBar = World.MiniBossHealthBar;
            public static readonly WidgetViewReference RaidbossHealthBar = World.RaidBossHealthBar;
            /// <summary>
            /// The one bar with its own address here, which points into ui/MainMenu.
            /// </summary>
            public static readonly WidgetViewReference RaidBossStatusBar = Make("ui/MainMenu/Raidboss Status Bar");
            public static readonly WidgetViewReference HeroStatusBar = World.HeroStatusBar;
            public static readonly WidgetViewReference BarricadeHealthBar = World.BarricadeHealthBar;
            public static readonly WidgetViewReference UnitAttentionBar = World.UnitAttentionStatusBar;
        }
    }
}
