using Engine.Cameras;

namespace Game.ECS.Components.Heroes;

public struct HeroCameraComponent
{
    public VirtualCamera aimCamera;
    public VirtualCamera coverCamera;
    /// Looks past the hero at something of the street, while it is switched on.
    public VirtualCamera followCamera;
    public Transform aimCameraRoot;
    /// Draws nothing: it is the eye of a hero who aims unaided.
    public Engine.Cameras.Camera autoAimCamera;
    /// Draws nothing either: it sees what the cover camera shows when it rests.
    public Engine.Cameras.Camera coverSight;
    /// How far the hero can turn to aim, in degrees: from the left to the right, and from below to above.
    public Vector2 rotationRangeX;
    public Vector2 rotationRangeY;
}
