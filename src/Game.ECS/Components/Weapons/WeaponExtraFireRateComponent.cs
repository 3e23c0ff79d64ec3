namespace Game.ECS.Components.Weapons;

public struct WeaponExtraFireRateComponent
{
    /// <summary>As a share: 0.5 lets the wait between two rounds pass half as fast again.</summary>
    public float extraFireRatePercent;
}
