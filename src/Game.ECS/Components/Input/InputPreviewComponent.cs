namespace Game.ECS.Components.Input;

/// On a hero on a stage, while the player may turn him.
public struct InputPreviewComponent
{
    /// How far the hand moved in this frame, in the units of the interface.
    public Vector3 direction;

    /// Degrees a second.
    public float turning;
}
