namespace Game.ECS.Components.Units;

public struct UnitCasterComponent
{
    /// Seconds until the enemy next thinks of using a skill.
    public float abilityCheckCooldown;

    /// From 0 to 1, for the bar of a boss.
    public float castProgress;
}
