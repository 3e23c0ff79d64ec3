/*
 * Offers one hero's activatable skill as a button and turns a tap into a cast request, which goes
 * to the world as a command with the hero's Guid.
 */
using Engine.Ecs;
using Game.Domain.Abilities;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Tutorials;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>The button of a skill that is charged.</summary>
public sealed class HeroTeamAbilityItemWidget(HeroModel hero) : StatefulWidget
{
    public HeroModel Hero => hero;
}

sealed class HeroTeamAbilityItemState : ViewState<HeroTeamAbilityItemWidget>, IHeroTeamAbilityItemState
{
    [Inject] readonly AbilitiesModel abilities;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroTeamAbilityItem;

    public string HeroKey => Widget.Hero.Key;

    /// <summary>
    /// Falls back to an empty key when no activatable ability is found for the hero.
    /// </summary>
    public string SkillKey => abilities.FindActivatable(HeroKey)?.Skill.Key ?? "";

    public bool ShowPointer => HeroKey == CoreConstants.Heroes.John && tutorials.UseAbility.IsToldInGameplay;

    public void CastAbility()
    {
        // A tap that comes after the hero's death is dropped here, before a command is made.
        if (!Widget.Hero.IsDead)
            world.Execute(new RequestSkillCastCommand(Widget.Hero.Guid));
    }
}
