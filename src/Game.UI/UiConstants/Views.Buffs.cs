/*
 * Gives the buff widgets fixed addresses under ui/Buffs, so that callers read a static field and
 * need not repeat the path.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Buffs
        {
            public static readonly WidgetViewReference WorldItem = Make("ui/Buffs/Buff World Item");
            public static readonly WidgetViewReference BossWorldItem = Make("ui/Buffs/Buff Boss World Item");
            /// <summary>
            /// The address ends in "Buff Compact", without "Item", so a search for the field name
            /// does not find it.
            /// </summary>
            public static readonly WidgetViewReference CompactItem = Make("ui/Buffs/Buff Compact");
            public static readonly WidgetViewReference Item = Make("ui/Buffs/Buff Item");
            public static readonly WidgetViewReference BuffBoostItem = Make("ui/Buffs/Buff Boost Item");
        }
    }
}
