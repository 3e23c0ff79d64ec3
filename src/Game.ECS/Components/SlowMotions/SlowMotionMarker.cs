namespace Game.ECS.Components.SlowMotions;

/// A slow motion is running. All its times are real seconds.
public struct SlowMotionMarker
{
    public float duration;
    public float targetTimeScale;
    public float stepOutDuration;
    public SlowMotionStage stage;

    /// What is left of the stage.
    public float timeLeft;
}

public enum SlowMotionStage
{
    StepIn,
    HoldForDuration,
    HoldUntilStopped,

    /// Only turning it off instantly ends this one.
    HoldUntilCut,
    StepOut,
}
