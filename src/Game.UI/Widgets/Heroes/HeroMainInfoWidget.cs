/*
 * Lists a hero's numbers as lines in a fixed order: damage, health, defence and reload time first,
 * then the shots, the weapon and the range. The lines themselves come from WeaponNumbersState,
 * which learns through HeroGuid whose they are.
 */
using Game.Domain.Boosts;
using Game.UI.Widgets.Weapons;

namespace Game.UI.Widgets.Heroes;

/// <summary>The main numbers of a hero and of their weapon.</summary>
public sealed class HeroMainInfoWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class HeroMainInfoState : WeaponNumbersState<HeroMainInfoWidget>
{
    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroMainInfoMenu;

    protected override string HeroGuid => Widget.HeroGuid;

    protected override IEnumerable<Widget> BuildLines() =>
    [
        .. BuildHeroLines(HeroParameter.HeroDamage, HeroParameter.HeroMaxHealth, HeroParameter.HeroDefence, HeroParameter.HeroReloadTime),
        .. BuildShots(),
        .. BuildWeaponLines(),
        .. BuildRange(),
    ];
}
