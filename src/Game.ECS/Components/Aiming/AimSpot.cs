namespace Game.ECS.Components.Aiming;

/// <summary>Where on an enemy one can aim.</summary>
public enum AimSpot
{
    Body,
    CriticalPoint,
}
