using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Skills;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>The card of a skill. A tap explains it.</summary>
public sealed class SkillItemWidget(string skillGuid, string ownerKey) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    /// <summary>The guid of the hero whose skill it is.</summary>
    public string OwnerKey => ownerKey;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Skills.Item;
}

sealed class SkillItemState : ViewState<SkillItemWidget>, ISkillItemState
{
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly World world;

    readonly Computed<SkillModel> skill;

    public SkillItemState() => skill = new(StateLifetime, FindSkill);

    public override WidgetViewReference View => Widget.ViewReference;

    public string SkillKey => Skill.Key;

    public string GroupKey => Skill.Key;

    public int RequireLvl => Skill.MinRequiredLvl;

    public int RequireTier => Skill.MinRequiredTier;

    public int SkillLvl => Skill.Lvl;

    /// <summary>Whether levels or tiers unlock the skill, not how far it is.</summary>
    public string Availability =>
        (Skill.Levels.Count > 0 ? SkillUpgradeAvailabilityType.RequireLevel : SkillUpgradeAvailabilityType.RequireTier).ToString();

    public bool IsUnlocked => Skill.IsActive;

    SkillModel Skill => skill.Value;

    public void Open() => world.InitiateFlow(new OpenSkillIMenuFlow(Widget.SkillGuid, Widget.OwnerKey));

    SkillModel FindSkill() => skillsModel.GetByGuid(Widget.SkillGuid);
}
