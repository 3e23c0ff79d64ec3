namespace Game.UI.Widgets.Weapons;

/// The numbers of a hero's weapon.
public sealed class WeaponStatsWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}
