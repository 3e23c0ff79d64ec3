namespace Game.ECS.Components.Units;

public struct UnitDeadMarker
{
    /// Whether the death is among the battle's kills. That happens a frame after the hit.
    public bool isCounted;
}
