using Engine.Animation;

namespace Game.ECS.Components.Weapons;

/// The body that a shot kicks back.
public struct WeaponRecoilComponent
{
    public Animator recoil;
}

public sealed class WeaponRecoilProvider : Provider<WeaponRecoilComponent>
{
    protected override void OnInitialised() => Value.recoil ??= Object.GetInChildren<Animator>()!;
}
