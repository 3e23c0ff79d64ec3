using Engine.Cameras;

namespace Game.ECS.Components.Heroes;

public struct HeroCameraComponent
{
    public VirtualCamera aimCamera;
    public VirtualCamera coverCamera;
    /// <summary>Looks past the hero at something of the street, while it is switched on.</summary>
    public VirtualCamera followCamera;
    public Transform aimCameraRoot;
    /// <summary>Draws nothing: aiming uses it to find out what lies under the crosshair, whatever the picture shows.</summary>
    public Engine.Cameras.Camera autoAimCamera;
    /// <summary>Draws nothing either: it sees what the cover camera shows when it isn't moving.</summary>
    public Engine.Cameras.Camera coverSight;
    /// <summary>How far the hero can turn to aim, in degrees: from the left to the right, and from below to above.</summary>
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;
}
