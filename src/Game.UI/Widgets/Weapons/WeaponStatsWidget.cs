/*
 * Lists the numbers of a hero's weapon, with the base class doing the lookups and the formatting.
 */
using Game.Domain.Boosts;

namespace Game.UI.Widgets.Weapons;

/// <summary>The numbers of a hero's weapon.</summary>
public sealed class WeaponStatsWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class WeaponStatsState : WeaponNumbersState<WeaponStatsWidget>
{
    public override WidgetViewReference View => UiConstants.Views.Weapons.Stats;

    protected override string HeroGuid => Widget.HeroGuid;

    /// <summary>
    /// The order here is the order on the page. Shots always give two lines; the other groups may
    /// give none.
    /// </summary>
    protected override IEnumerable<Widget> BuildLines() =>
    [
        .. BuildShots(),
        .. BuildWeaponLines(),
        .. BuildHeroLines(HeroParameter.HeroReloadTime),
        .. BuildRange(),
    ];
}
