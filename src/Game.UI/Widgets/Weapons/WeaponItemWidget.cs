/*
 * Shows the type of a weapon and opens its numbers on a tap. The weapon's key serves the card
 * itself, while the details are opened by the owner's guid, since the stats flow starts from the
 * hero.
 */
using Engine.Ecs;
using Game.Domain.Weapons;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Weapons;

namespace Game.UI.Widgets.Weapons;

/// <summary>The card of a hero's weapon. A tap shows its numbers.</summary>
public sealed class WeaponItemWidget(string weaponKey, string heroOwnerGuid) : StatefulWidget
{
    public string WeaponKey => weaponKey;

    public string HeroOwnerGuid => heroOwnerGuid;
}

sealed class WeaponItemState : ViewState<WeaponItemWidget>, IWeaponItemState
{
    [Inject] readonly WeaponsModel weapons;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Weapons.WeaponItem;

    public string WeaponType => weapons.Get(Widget.WeaponKey).WeaponType.ToString();

    public void OpenWeaponDetails() => world.InitiateFlow(new OpenWeaponStatsFlow(Widget.HeroOwnerGuid));
}
