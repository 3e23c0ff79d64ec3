using Engine.Reactive;

namespace Engine.Widgets.Animations;

/// <summary>Runs from 0 to 1 and back in real time.</summary>
public sealed class AnimationController(BuildContext context) : IAnimation<float>
{
    // The frame that built what is animated was a long one. It must not swallow the beginning.
    const float LongestFirstStep = 1 / 60f;

    readonly AnimationLoop loop = context.App.Animations;
    readonly Atom<float> value = new(0);
    readonly Atom<bool> isCompleted = new(false);
    float place;
    float speed;
    bool isFirstStep;
    Action? finished;

    /// <summary>How far it is, from 0 to 1.</summary>
    public float Value => value.Value;

    /// <summary>Whether it has arrived at 1 and not set out on the way back.</summary>
    public bool IsCompleted => isCompleted.Value;

    // Whether the present way began at 1. A run that turns round midway keeps its curve, so that nothing jumps.
    internal bool IsWayBack { get; private set; }

    internal bool IsRunning => speed != 0;

    float End => speed > 0 ? 1 : 0;

    /// <summary>Runs to 1. The whole way would take so many seconds.</summary>
    public void Forward(float seconds)
    {
        IsWayBack &= place > 0;
        finished = null;
        Run(1 / seconds);
    }

    /// <summary>Runs back to 0. The whole way would take so many seconds.</summary>
    public void Reverse(float seconds, Action? onFinished = null)
    {
        IsWayBack |= place >= 1;
        isCompleted.Value = false;
        finished = onFinished;
        Run(-1 / seconds);
    }

    internal void Advance(float seconds)
    {
        var step = isFirstStep ? MathF.Min(seconds, LongestFirstStep) : seconds;
        isFirstStep = false;
        MoveTo(place + speed * step);
    }

    void Run(float speed)
    {
        this.speed = speed;
        if (float.IsInfinity(speed) || place == End)
        {
            MoveTo(End);
            return;
        }
        isFirstStep = true;
        loop.Add(this);
    }

    void MoveTo(float next)
    {
        value.Value = place = Math.Clamp(next, 0, 1);
        if (place != End)
            return;
        isCompleted.Value = place == 1;
        speed = 0;
        var callback = finished;
        finished = null;
        callback?.Invoke();
    }
}
