/*
 * Addresses the weapon widgets.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Weapons
        {
            /// <summary>
            /// Inside this class the bare name Stats means this field, not the class Views.Stats.
            /// </summary>
            public static readonly WidgetViewReference Stats = Make("ui/Weapons/Weapon Stats");
            public static readonly WidgetViewReference WeaponItem = Make("ui/Weapons/Weapon Item");
        }
    }
}
