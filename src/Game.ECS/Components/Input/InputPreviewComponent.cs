namespace Game.ECS.Components.Input;

/// Something that is turned by dragging.
public struct InputPreviewComponent
{
    /// How far the hand moved in this frame, in the units of the interface.
    public Vector3 direction;
}
