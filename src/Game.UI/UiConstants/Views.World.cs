/*
 * Holds the addresses under ui/World: damage and text effects, health bars, crosshairs, and marks
 * such as the alarm sign and the pointer. ProgressBars takes several bars from here under names of
 * its own, so a changed address reaches the readers of both classes.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class World
        {
            /// <summary>
            /// Normal, critical, special and headshot damage each have a view of their own, so the
            /// caller chooses the look by choosing the field.
            /// </summary>
            public static readonly WidgetViewReference DamageEffectWorldView = Make("ui/World/Damage Effect");
            public static readonly WidgetViewReference DamageEffectWorldViewCritical = Make("ui/World/Damage Effect Critical");
            public static readonly WidgetViewReference DamageEffectWorldViewSpecial = Make("ui/World/Damage Effect Special");
            public static readonly WidgetViewReference DamageEffectHeadshotWorldView = Make("ui/World/Damage Effect Headshot");
            public static readonly WidgetViewReference TextEffectWorldView = Make("ui/World/Text Effect");
            public static readonly WidgetViewReference SimpleTextEffectWorldView = Make("ui/World/Simple Text Effect");
            /// <summary>
            /// The five bars from here on lie in the HealthBars subfolder, the hero's status bar
            /// among them.
            /// </summary>
            public static readonly WidgetViewReference HeroStatusBar = Make("ui/World/HealthBars/Hero Status Bar");
            public static readonly WidgetViewReference UnitHealthBar = Make("ui/World/HealthBars/Unit Health Bar");
            /// <summary>
            /// "MiniBoss" and "RaidBoss" are single words in the address, with no space inside.
            /// </summary>
            public static readonly WidgetViewReference MiniBossHealthBar = Make("ui/World/HealthBars/MiniBoss Health Bar");
            public static readonly WidgetViewReference RaidBossHealthBar = Make("ui/World/HealthBars/RaidBoss Health Bar");
            public static readonly WidgetViewReference BarricadeHealthBar = Make("ui/World/HealthBars/Barricade Health Bar");
            /// <summary>
            /// The plain crosshair is addressed as "Rifle", so the field name does not occur in the
            /// path.
            /// </summary>
            public static readonly WidgetViewReference PlainCrosshair = Make("ui/World/Crosshairs/Rifle");
            public static readonly WidgetViewReference Scope = Make("ui/World/Crosshairs/Scope");
            public static readonly WidgetViewReference ShootTarget = Make("ui/World/Shoot Target");
            public static readonly WidgetViewReference CriticalPoint = Make("ui/World/Critical Point");
            /// <summary>
            /// Lies directly in ui/World and not in HealthBars; ProgressBars offers it as
            /// UnitAttentionBar.
            /// </summary>
            public static readonly WidgetViewReference UnitAttentionStatusBar = Make("ui/World/Unit Attention Status Bar");
            public static readonly WidgetViewReference UnitAlarmSign = Make("ui/World/Unit Alarm Sign");
            public static readonly WidgetViewReference ShootingLesson = Make("ui/World/Shooting Lesson");
            public static readonly WidgetViewReference WorldPointer = Make("ui/World/World Pointer");
        }
    }
}
