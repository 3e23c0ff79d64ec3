/*
 * Reads one hero's condition from the model for a card: health, barricade, ammunition, energy and
 * selection. A tap only asks the main menu state for the hero by Guid; the card doesn't change the
 * selection itself.
 */
using Game.Domain.Abilities;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.UI.Views.Hud;
using Velmora.Numerics;

namespace Game.UI.Widgets.Hud;

/// <summary>How a hero of the squad fares. A tap takes the hero over.</summary>
public sealed class HeroTeamItemWidget(HeroModel hero) : StatefulWidget
{
    public HeroModel Hero => hero;
}

sealed class HeroTeamItemState : ViewState<HeroTeamItemWidget>, IHeroTeamItemState
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly AbilitiesModel abilities;
    [Inject] readonly MainMenuStateModel mainMenu;

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroTeamItem;

    public string HeroKey => Hero.Key;

    public string SkillKey => abilities.FindActivatable(HeroKey)?.Skill.Key ?? "";

    public string Role => Hero.Role.ToString();

    public bool IsSelected => Hero.IsSelected;

    public bool IsPreSelected => Hero.IsPreSelected;

    public bool IsDead => Hero.IsDead;

    // Whoever still stands never shows a health of 0.
    public BigDouble CurrentHealth => BigDouble.Ceiling(Hero.CurrentHealth);

    /// <summary>
    /// Passed on as it is, while the current health is rounded up: with 0.2 of 50 left, the card
    /// gets 1 of 50.
    /// </summary>
    public BigDouble MaxHealth => Hero.MaxHealth;

    public BigDouble BarricadeCurrentHealth => Hero.BarricadeCurrentHealth;

    public BigDouble BarricadeMaxHealth => Hero.BarricadeMaxHealth;

    public int CurrentAmmo => Hero.CurrentAmmo;

    public int MaxAmmo => Hero.MaxAmmo;

    public BigDouble Energy => Hero.Energy;

    public bool IsInAutoCoverState => Hero.IsInAutoCoverState;

    public bool Notify => Hero.IsLevelUpAvailable;

    HeroModel Hero => Widget.Hero;

    public void Select()
    {
        // A dead hero can't be taken over, nor can anyone while the location locks the change. The
        // location is read only for a living hero, and it must be set by then.
        if (!IsDead && !locations.Current!.Def.lockHeroChange)
            mainMenu.RequestHero(Hero.Guid);
    }
}
