namespace Game.ECS.Components.Camera;

/// Has an entity watched for whether it is in the picture.
public struct ViewBoxComponent
{
    public Vector3 boxSize;

    /// From 0 to 1 across the window, and metres in front of the camera.
    public Vector3 viewPortPosition;
}

public struct UnitVisibleMarker;
