using Game.Domain.Definitions;

namespace Game.UI.Views.Weapons;

public interface IWeaponItemState
{
    string WeaponType { get; }

    void OpenWeaponDetails();
}

public sealed class WeaponItemView : AutoView<IWeaponItemState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR)];

    protected override AutoViewEventBinding[] Events => [this.Event("open_weapon_details", () => State.OpenWeaponDetails())];
}
