namespace Game.UI.Widgets.Skills;

/// Explains a skill of a boss.
public sealed class SkillRaidBossMenuWidget(string skillKey) : StatefulWidget
{
    public string SkillKey => skillKey;
}
