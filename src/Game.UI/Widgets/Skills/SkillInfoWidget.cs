/*
 * Tells the player about a skill that was unlocked or improved. The skill's key and level come
 * from the model by guid, while the kind of news is passed in by the widget. The numbers are left
 * to a child description.
 */
using Engine.Widgets.Routes;
using Game.Domain.Skills;
using Game.UI.Views.Skills;

namespace Game.UI.Widgets.Skills;

/// <summary>Announces that a skill was unlocked or has improved.</summary>
public sealed class SkillInfoWidget(string skillGuid, bool isUpgrade, bool isBurstUnlock) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    /// <summary>Whether the skill was in use before.</summary>
    public bool IsUpgrade => isUpgrade;

    public bool IsBurstUnlock => isBurstUnlock;

    public Action? OnClose { get; init; }
}

sealed class SkillInfoState : ViewState<SkillInfoWidget>, ISkillInfoState, ICloseable
{
    [Inject] readonly SkillsModel skillsModel;

    /// <summary>
    /// Compact descriptions start one level back: at level 5 they tell the numbers of level 4 and,
    /// as the next ones, those of level 5.
    /// </summary>
    public SkillInfoState() => SkillDescriptionPanelState = CreateChild(() => new SkillDescriptionWidget(Widget.SkillGuid) { IsCompact = true });

    public override WidgetViewReference View => UiConstants.Views.Skills.SkillInfo;

    public string SkillKey => Skill.Key;

    public int SkillLvl => Skill.Lvl;

    public bool IsAbilityUpgrade => Widget.IsUpgrade;

    public bool IsBurstUnlock => Widget.IsBurstUnlock;

    public IState SkillDescriptionPanelState { get; }

    SkillModel Skill => skillsModel.GetByGuid(Widget.SkillGuid);

    public void Continue() => Widget.OnClose?.Invoke();

    void ICloseable.Close() => Continue();
}
