using Game.Domain.Boosts;
using Velmora.Boosts;

namespace Game.UI.Widgets.Stats;

/// <summary>A number of the weapon in a hero's hands: buffs on this hero don't change the weapons of others.</summary>
public sealed class StatsMenuWeaponParameterItemWidget(string heroGuid, WeaponParameter weaponParameter) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public WeaponParameter WeaponParameter => weaponParameter;
}

sealed class StatsMenuWeaponParameterItemState : StatsMenuItemState<StatsMenuWeaponParameterItemWidget, WeaponParameter>
{
    public override string StatOutputType => StatNumbers.GetOutputType(Parameter).ToString();

    protected override WeaponParameter Parameter => Widget.WeaponParameter;

    protected override BoostCollection<WeaponParameter> Boosts => heroes.GetByGuid(Widget.HeroGuid).Weapon.Boosts;
}
