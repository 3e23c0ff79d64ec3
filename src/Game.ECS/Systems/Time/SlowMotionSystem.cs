using Engine.Hosting;
using Game.ECS.Components.SlowMotions;
using Game.ECS.Requests.Time;

namespace Game.ECS.Systems.Time;

/// Slows the battle down for a moment. The clock multiplies this with the pause, so neither undoes the other.
public sealed class SlowMotionSystem : SystemBase
{
    // The way back to full speed is counted in hundreds of seconds: it is meant to be a snap.
    const float StepOutRate = 100;

    // Time begins to change so many seconds before a step ends.
    const float LongestGlide = 1;

    [Inject] readonly GameHost host;
    [Inject] readonly ComponentStore<TimeComponent> times;
    [Inject] readonly ComponentStore<SlowMotionMarker> slowMotions;
    [Inject] readonly RequestChannel<SlowMotionStartRequest> starts;
    [Inject] readonly RequestChannel<SlowMotionStopRequest> stops;

    Entity time;

    public bool IsSlow => slowMotions.Has(time);

    /// Without a duration it takes hold at once, and lasts until it is turned off instantly.
    public void TurnOnSlowMotion(float timeScale, float duration = 0, float stepInDuration = 0, float stepOutDuration = 0)
    {
        if (duration > 0 || !World.IsLive(time))
        {
            starts.Publish(new SlowMotionStartRequest(timeScale, duration, stepInDuration, stepOutDuration));
            return;
        }
        slowMotions.Set(time, new SlowMotionMarker { targetTimeScale = timeScale, stage = SlowMotionStage.HoldUntilCut });
        host.Clock.SlowMotion = timeScale;
    }

    public void TurnOffSlowMotion(bool instantly = false)
    {
        if (instantly)
            End();
        else
            stops.Publish(default);
    }

    public override void OnAwake() => times.Add(time = World.CreateEntity());

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in starts.Consume())
            Start(request);
        var isStopped = false;
        foreach (var _ in stops.Consume())
            isStopped = true;
        if (IsSlow)
            Advance(ref slowMotions.Get(time), host.Clock.UnscaledDeltaTime, isStopped);
    }

    public override void Dispose()
    {
        End();
        World.Dispose(time);
    }

    void Start(in SlowMotionStartRequest request)
    {
        if (IsSlow)
            return;
        slowMotions.Set(time, new SlowMotionMarker
        {
            duration = request.duration,
            targetTimeScale = request.timeScale,
            stepOutDuration = request.stepOutDuration,
            timeLeft = request.stepInDuration,
        });
    }

    // One frame can pass through several stages.
    void Advance(ref SlowMotionMarker slow, float seconds, bool isStopped)
    {
        if (slow.stage == SlowMotionStage.StepIn && Glide(ref slow.timeLeft, seconds, slow.targetTimeScale))
            (slow.stage, slow.timeLeft) = (slow.duration > 0 ? SlowMotionStage.HoldForDuration : SlowMotionStage.HoldUntilStopped, slow.duration);
        if (slow.stage == SlowMotionStage.HoldForDuration && (slow.timeLeft -= seconds) <= 0 || slow.stage == SlowMotionStage.HoldUntilStopped && isStopped)
            (slow.stage, slow.timeLeft) = (SlowMotionStage.StepOut, slow.stepOutDuration);
        if (slow.stage == SlowMotionStage.StepOut && Glide(ref slow.timeLeft, seconds * StepOutRate, 1))
            End();
    }

    // Goes evenly to a speed of time, and tells whether it is there.
    bool Glide(ref float timeLeft, float seconds, float timeScale)
    {
        var before = MathF.Min(timeLeft, LongestGlide);
        timeLeft -= seconds;
        var distanceKept = timeLeft > 0 ? MathF.Min(timeLeft, LongestGlide) / before : 0;
        host.Clock.SlowMotion = float.Lerp(timeScale, host.Clock.SlowMotion, distanceKept);
        return timeLeft <= 0;
    }

    void End()
    {
        slowMotions.Remove(time);
        host.Clock.SlowMotion = 1;
    }
}
