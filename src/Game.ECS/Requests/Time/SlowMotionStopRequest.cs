namespace Game.ECS.Requests.Time;

/// Ends a slow motion that was started without a duration.
public readonly record struct SlowMotionStopRequest;
