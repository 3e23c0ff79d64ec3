namespace Game.ECS.Components.Units;

public struct UnitDeadMarker
{
    /// Seconds until the boss of a special order gets up again.
    public float reviveDelay;

    /// Whether the death is among the battle's kills. That happens a frame after the hit.
    public bool isCounted;
}
