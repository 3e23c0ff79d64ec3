namespace Game.ECS.Components.Units;

public struct UnitCasterComponent
{
    /// <summary>Seconds until the enemy next thinks of using a skill.</summary>
    public float abilityCheckCooldown;

    /// <summary>From 0 to 1, for the bar of a boss.</summary>
    public float castProgress;
}
