namespace Game.ECS.Components.Units;

/// <summary>The unit's shoot spot leaves it room to weave about.</summary>
public struct UnitCombatDodgeComponent
{
    public Entity dodgeZoneEntity;

    /// <summary>Seconds until its next step.</summary>
    public float dodgeDelay;
}
