namespace Game.ECS.Components.Input;

/// <summary>On a hero on a stage, while the player may turn them.</summary>
public struct InputPreviewComponent
{
    /// <summary>How far the hand moved in this frame, in the units of the interface.</summary>
    public Vector3 direction;

    /// <summary>Degrees a second.</summary>
    public float turning;
}
