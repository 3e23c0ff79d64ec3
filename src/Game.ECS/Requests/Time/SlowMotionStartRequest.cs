namespace Game.ECS.Requests.Time;

/// Without a duration the slow motion lasts until it is stopped. One that is running already goes on instead.
public readonly record struct SlowMotionStartRequest(float timeScale, float duration, float stepInDuration, float stepOutDuration);
