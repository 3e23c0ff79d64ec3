namespace Game.UI.Widgets.Skills;

public sealed class SkillItemMenuWidget(string skillGuid, string skillKey, string heroGuid) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    public string SkillKey => skillKey;

    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}
