namespace Game.ECS.Requests.Time;

/// Without a duration the slow motion lasts until it is stopped. One that is running already goes on instead.
public readonly record struct SlowMotionStartRequest(float TimeScale, float Duration, float StepInDuration, float StepOutDuration);
