using Engine.Hosting;
using Game.ECS.Requests.Time;

namespace Game.ECS.Systems.Time;

/// <summary>Slows the battle down for some real seconds. The clock multiplies this with the pause, so neither undoes the other.</summary>
public sealed class SlowMotionSystem : SystemBase
{
    // The way back to full speed is so many times faster than its duration says, because it is meant to be abrupt.
    const float StepOutRate = 100;

    // Time begins to change so many seconds before a step ends.
    const float LongestGlide = 1;

    [Inject] readonly Clock clock;
    [Inject] readonly RequestChannel<SlowMotionStartRequest> starts;
    [Inject] readonly RequestChannel<SlowMotionStopRequest> stops;

    SlowMotionStartRequest running;
    Stage stage;
    float timeLeft;

    enum Stage
    {
        Off,
        StepIn,
        HoldForDuration,
        HoldUntilStopped,
        HoldUntilCut,
        StepOut,
    }

    public bool IsSlow => stage != Stage.Off;

    /// <summary>Without a duration it takes hold at once, and lasts until it is turned off instantly.</summary>
    public void TurnOnSlowMotion(float timeScale, float duration = 0, float stepInDuration = 0, float stepOutDuration = 0)
    {
        if (duration > 0)
            starts.Publish(new SlowMotionStartRequest(timeScale, duration, stepInDuration, stepOutDuration));
        else
            (stage, clock.SlowMotion) = (Stage.HoldUntilCut, timeScale);
    }

    public void TurnOffSlowMotion(bool instantly = false)
    {
        if (!instantly)
        {
            stops.Publish(default);
            return;
        }
        starts.Clear(); // or what was asked for a moment ago would begin now
        End();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in starts.Consume())
            if (!IsSlow)
                (running, stage, timeLeft) = (request, Stage.StepIn, request.StepInDuration);
        var isStopped = false;
        foreach (var _ in stops.Consume())
            isStopped = true;
        Advance(clock.UnscaledDeltaTime, isStopped);
    }

    public override void Dispose() => End();

    // One frame can pass through several stages.
    void Advance(float seconds, bool isStopped)
    {
        if (stage == Stage.StepIn && Glide(seconds, running.TimeScale))
            (stage, timeLeft) = (running.Duration > 0 ? Stage.HoldForDuration : Stage.HoldUntilStopped, running.Duration);
        if (stage == Stage.HoldForDuration)
            timeLeft -= seconds;
        if ((stage == Stage.HoldForDuration && timeLeft <= 0) || (stage == Stage.HoldUntilStopped && isStopped))
            (stage, timeLeft) = (Stage.StepOut, running.StepOutDuration);
        if (stage == Stage.StepOut && Glide(seconds * StepOutRate, 1))
            End();
    }

    // Goes evenly to a speed of time, and tells whether it is there.
    bool Glide(float seconds, float timeScale)
    {
        var before = MathF.Min(timeLeft, LongestGlide);
        timeLeft -= seconds;
        var distanceKept = timeLeft > 0 ? MathF.Min(timeLeft, LongestGlide) / before : 0;
        clock.SlowMotion = float.Lerp(timeScale, clock.SlowMotion, distanceKept);
        return timeLeft <= 0;
    }

    void End() => (stage, clock.SlowMotion) = (Stage.Off, 1);
}
