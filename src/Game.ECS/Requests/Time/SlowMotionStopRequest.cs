namespace Game.ECS.Requests.Time;

/// <summary>Ends a slow motion that was started without a duration.</summary>
public readonly record struct SlowMotionStopRequest;
