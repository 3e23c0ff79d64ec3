namespace Game.ECS.Components.Units;

/// The unit has a target and rounds, and shoots in bursts.
public struct UnitFiringComponent
{
    /// Seconds left of the burst.
    public float fireTime;

    /// Seconds that it has taken aim for the next one.
    public float prepareFireTime;

    /// Seconds left of the pause after one.
    public float delayAfterBurst;
}
