namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class ProgressBars
        {
            public static readonly WidgetViewReference NormalUnitHealthBar = Make("ui/World/HealthBars/Unit Health Bar");
            public static readonly WidgetViewReference MinibossHealthBar = Make("ui/World/HealthBars/MiniBoss Health Bar");
            public static readonly WidgetViewReference RaidbossHealthBar = Make("ui/World/HealthBars/RaidBoss Health Bar");
            public static readonly WidgetViewReference RaidBossStatusBar = Make("ui/MainMenu/Raidboss Status Bar");
            public static readonly WidgetViewReference HeroStatusBar = Make("ui/World/HealthBars/Hero Status Bar");
            public static readonly WidgetViewReference BarricadeHealthBar = Make("ui/World/HealthBars/Barricade Health Bar");
            public static readonly WidgetViewReference UnitAttentionBar = Make("ui/World/Unit Attention Status Bar");
        }
    }
}
