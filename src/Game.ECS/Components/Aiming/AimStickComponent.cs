namespace Game.ECS.Components.Aiming;

/// <summary>A unit that draws the crosshair to itself.</summary>
public struct AimStickComponent
{
    /// <summary>From how far, in the units of the interface.</summary>
    public float stickDistance;
}
