using Engine.Animation;

namespace Game.ECS.Components.Weapons;

/// <summary>The body that a shot kicks back.</summary>
public struct WeaponRecoilComponent
{
    public Animator recoil;
}

public sealed class WeaponRecoilProvider : Provider<WeaponRecoilComponent>
{
    protected override void OnInitialised() => Value.recoil ??= Object.GetInChildren<Animator>()!;
}
