namespace Game.ECS.Components.Aiming;

/// A unit that draws the crosshair to itself.
public struct AimStickComponent
{
    /// From how far, in the units of the interface.
    public float stickDistance;
}
