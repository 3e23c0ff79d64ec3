using Engine.Widgets.Layout;
using Game.Domain.Abilities;
using Game.Domain.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>What the abilities of a skill do, one below the other.</summary>
public sealed class SkillDescriptionWidget(string skillGuid) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    /// <summary>Whether it is for news: then it tells what the last level has brought instead of the next one.</summary>
    public bool IsCompact { get; init; }
}

sealed class SkillDescriptionState : HigherOrderState<SkillDescriptionWidget>
{
    const float Gap = 12;

    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly SkillsModel skillsModel;

    SkillModel Skill => skillsModel.GetByGuid(Widget.SkillGuid);

    protected override Widget Build(BuildContext context)
    {
        Widget[] descriptions = [.. abilitiesModel.FindBySkill(Widget.SkillGuid).Select(ability => Widget.IsCompact ? Tell(ability) : Explain(ability))];
        return descriptions.Length > 1 ? new ScrollGridFlow(descriptions) { LineGap = Gap } : new ColumnWidget(descriptions);
    }

    AbilityDescriptionWidget Explain(AbilityModel ability) => new(ability.Guid, Skill.Lvl) { ShowsNextLvl = Skill is { IsActive: true, AtMaxLvl: false } };

    AbilityDescriptionWidget Tell(AbilityModel ability) => new(ability.Guid, Math.Max(1, Skill.Lvl - 1))
    {
        ShowsNextLvl = Skill.Lvl > 1,
        ViewReference = UiConstants.Views.Skills.AbilityDescriptionCompact,
    };
}
