namespace Game.ECS.Components.Units;

/// The unit's shoot spot leaves it room to weave about.
public struct UnitCombatDodgeComponent
{
    public Entity dodgeZoneEntity;

    /// Seconds until its next step.
    public float dodgeDelay;
}
