namespace Game.ECS.Components.Camera;

/// <summary>Has an entity watched for whether it is in the picture.</summary>
public struct ViewBoxComponent
{
    public Vector3 boxSize;

    /// <summary>From 0 to 1 across the window, and metres in front of the camera.</summary>
    public Vector3 viewPortPosition;
}

public struct UnitVisibleMarker;
