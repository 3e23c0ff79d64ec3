namespace Game.ECS.Components.Weapons;

public struct WeaponExtraFireRateComponent
{
    /// <summary>As a share: 0.5 makes the wait between two rounds pass one and a half times as fast.</summary>
    public float extraFireRatePercent;
}
