using Engine.Widgets;

namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class World
        {
            public static readonly WidgetViewReference DamageEffectWorldView = Make("ui/World/Damage Effect");
            public static readonly WidgetViewReference DamageEffectWorldViewCritical = Make("ui/World/Damage Effect Critical");
            public static readonly WidgetViewReference DamageEffectWorldViewSpecial = Make("ui/World/Damage Effect Special");
            public static readonly WidgetViewReference DamageEffectHeadshotWorldView = Make("ui/World/Damage Effect Headshot");
            public static readonly WidgetViewReference TextEffectWorldView = Make("ui/World/Text Effect");
            public static readonly WidgetViewReference SimpleTextEffectWorldView = Make("ui/World/Simple Text Effect");
            public static readonly WidgetViewReference ShootTarget = Make("ui/World/Shoot Target");
            public static readonly WidgetViewReference CriticalPoint = Make("ui/World/Critical Point");
            public static readonly WidgetViewReference WorldPointer = Make("ui/World/World Pointer");
        }
    }
}
