/*
 * Shows one skill and lets the player step to the hero's two others. The guid of the shown skill
 * is kept in an atom; nearly all properties, the description and the computed list of others
 * follow from it. Opening another skill sets that atom and then passes the new key to the popup
 * around the menu, so that its title keeps up.
 */
using Engine.Reactive;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.UI.Views.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>What a skill does now, and what its next level brings and when.</summary>
public sealed class SkillMenuWidget(string openedSkillGuid, string heroGuid) : StatefulWidget
{
    /// <summary>The skill that is shown first.</summary>
    public string OpenedSkillGuid => openedSkillGuid;

    public string HeroGuid => heroGuid;
}

sealed class SkillMenuState : ViewState<SkillMenuWidget>, ISkillMenuState
{
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly HeroesModel heroesModel;

    readonly Atom<string> skillGuid = new("");
    readonly Computed<SkillModel[]> others;

    public SkillMenuState()
    {
        others = new(StateLifetime, FindOthers);
        DescriptionState = CreateChild(() => new SkillDescriptionWidget(SkillGuid));
    }

    public override WidgetViewReference View => UiConstants.Views.Skills.Menu;

    public string SkillGuid
    {
        get => skillGuid.Value;
        set => skillGuid.Value = value;
    }

    public string SkillKeyCurrent => Skill.Key;

    public string SlotKey1 => KeyOf(AnotherSkillsOrder.First);

    public string SlotKey2 => KeyOf(AnotherSkillsOrder.Last);

    public int Lvl => Skill.Lvl;

    public int MaxLvl => Skill.MaxLvl;

    public int NextUpgradeLvl => Skill.UpgradeAvailability.NextLevel;

    /// <summary>
    /// Never falls below the lowest tier a hero can have, even if the model gives a smaller number.
    /// </summary>
    public int NextUpgradeTier => Math.Max(CoreConstants.Heroes.MIN_TIER, Skill.UpgradeAvailability.NextTier);

    public string Availability => Skill.UpgradeAvailability.Type.ToString();

    public bool IsLocked => Skill.UpgradeAvailability.Type is SkillUpgradeAvailabilityType.LockedByLevel or SkillUpgradeAvailabilityType.LockedByTier;

    public bool ShowAnotherSkills => others.Value.Length > 0;

    public IState DescriptionState { get; }

    SkillModel Skill => skillsModel.GetByGuid(SkillGuid);

    public void OpenLeftSkill() => OpenSkill(AnotherSkillsOrder.First);

    public void OpenRightSkill() => OpenSkill(AnotherSkillsOrder.Last);

    protected override void InitState() => SkillGuid = Widget.OpenedSkillGuid;

    // The hero's other skills, one for each arrow, or none if there aren't exactly two.
    SkillModel[] FindOthers()
    {
        // A skill that isn't active yet is shown alone, without arrows.
        if (!Skill.IsActive)
            return [];
        var hero = heroesModel.GetByGuid(Widget.HeroGuid);
        SkillModel[] found = [.. skillsModel.FindOrdinary(hero.Key).Where(skill => skill.IsActive && skill.Key != SkillKeyCurrent)];
        // The enum's two members set how many skills are needed. With three active skills two
        // others remain and both arrows work; with two or four, the list is empty.
        return found.Length == Enum.GetValues<AnotherSkillsOrder>().Length ? found : [];
    }

    /// <summary>
    /// Both slots need a key even when there are no others, so a fixed one stands in.
    /// </summary>
    string KeyOf(AnotherSkillsOrder order) => ShowAnotherSkills ? others.Value[(int)order].Key : CoreConstants.Skills.DEADLY_BLOW;

    void OpenSkill(AnotherSkillsOrder order)
    {
        if (!ShowAnotherSkills)
            return;
        // The order matters: SkillKeyCurrent depends on SkillGuid, so the popup would get the old
        // title if it were set first. If the model yields A, B, C and A is shown, the right arrow
        // opens C, after which the others are A and B.
        SkillGuid = others.Value[(int)order].Guid;
        if (SkillItemMenuState.SkillItemMenuKey.CurrentState is { } popup)
            popup.SkillKey = SkillKeyCurrent;
    }

    /// <summary>
    /// The values serve as indexes into the others, so they must stay 0 and 1 in this order.
    /// </summary>
    enum AnotherSkillsOrder
    {
        First,
        Last,
    }
}
