namespace Game.ECS.Requests.Time;

/// <summary>Without a duration the slow motion lasts until it is stopped. One that is running already goes on instead.</summary>
public readonly record struct SlowMotionStartRequest(float TimeScale, float Duration, float StepInDuration, float StepOutDuration);
