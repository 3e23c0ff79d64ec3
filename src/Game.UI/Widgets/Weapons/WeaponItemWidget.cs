namespace Game.UI.Widgets.Weapons;

/// The card of a hero's weapon. A tap shows its numbers.
public sealed class WeaponItemWidget(string weaponKey, string heroOwnerGuid) : StatefulWidget
{
    public string WeaponKey => weaponKey;

    public string HeroOwnerGuid => heroOwnerGuid;
}
