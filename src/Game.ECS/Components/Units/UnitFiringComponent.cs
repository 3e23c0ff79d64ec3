namespace Game.ECS.Components.Units;

/// <summary>The unit has a target and rounds, and shoots in bursts.</summary>
public struct UnitFiringComponent
{
    /// <summary>Seconds left of the burst.</summary>
    public float fireTime;

    /// <summary>Seconds that it has taken aim for the next one.</summary>
    public float prepareFireTime;

    /// <summary>Seconds left of the pause after one.</summary>
    public float delayAfterBurst;
}
