namespace Game.ECS.Components.Units;

public struct UnitDeadMarker
{
    /// <summary>Seconds until the boss of a special order gets up again.</summary>
    public float reviveDelay;

    /// <summary>Whether the death is among the battle's kills. That happens a frame after the hit.</summary>
    public bool isCounted;
}
