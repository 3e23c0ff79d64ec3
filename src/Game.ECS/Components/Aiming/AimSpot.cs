namespace Game.ECS.Components.Aiming;

/// Where on an enemy one can aim.
public enum AimSpot
{
    Body,
    CriticalPoint,
}
