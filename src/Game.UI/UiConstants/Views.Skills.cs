/*
 * Holds the addresses of the skill and ability views: items, menus, descriptions and the raid boss
 * variants.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Skills
        {
            public static readonly WidgetViewReference Item = Make("ui/Skills/Skill Item");
            /// <summary>
            /// The address says "Skill Compact Item", whereas the Buffs field of the same name ends
            /// in "Buff Compact".
            /// </summary>
            public static readonly WidgetViewReference CompactItem = Make("ui/Skills/Skill Compact Item");
            public static readonly WidgetViewReference Menu = Make("ui/Skills/Skill Menu");
            /// <summary>
            /// Ability descriptions lie in the Skills folder without the "Skill" prefix.
            /// </summary>
            public static readonly WidgetViewReference AbilityDescription = Make("ui/Skills/Ability Description");
            public static readonly WidgetViewReference AbilityDescriptionCompact = Make("ui/Skills/Ability Description Compact");
            public static readonly WidgetViewReference SkillInfo = Make("ui/Skills/Skill Info View");
            /// <summary>
            /// The field shortens "Skill Item Preview Unlocked", as Item and Menu also leave out
            /// "Skill".
            /// </summary>
            public static readonly WidgetViewReference ItemPreviewUnlocked = Make("ui/Skills/Skill Item Preview Unlocked");
            public static readonly WidgetViewReference SkillRaidBossItem = Make("ui/Skills/Skill Raid Boss Item");
            public static readonly WidgetViewReference SkillRaidBossMenu = Make("ui/Skills/Skill Raid Boss Menu");
        }
    }
}
