using Engine.Canvas;
using Engine.Tasks;
using Engine.ViewBinding;

namespace Velmora.Boot;

/// <summary>The first thing that the player sees: a bar that covers the start. It never stands still and never moves back.</summary>
public sealed class PreloaderUI : ViewContext, ICanvasUpdate
{
    // In parts of the bar a second.
    const float CreepSpeed = 0.1f;
    const float CatchUpSpeed = 5;

    const float HideSeconds = 0.2f;

    // The part that a single frame may fade. The first one with a scene behind it can take long.
    const float MostAtOnce = 0.5f;

    [ViewPart] readonly Bar progressSlider = null!;

    float targetProgress;

    /// <inheritdoc/>
    public override int VariablesCount => 0;

    /// <inheritdoc/>
    public override ViewVariable GetVariable(int index) => throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Tells how much of the start is done, from 0 to 1.</summary>
    public void UpdateProgress(float progress) => targetProgress = progress;

    /// <summary>Moves the bar.</summary>
    public void Update(float seconds)
    {
        var value = progressSlider.Value + seconds * CreepSpeed;
        if (value < targetProgress)
            value = MathF.Min(targetProgress, value + seconds * CatchUpSpeed);
        progressSlider.Value = MathF.Min(value, 1);
    }

    /// <summary>Fades everything out.</summary>
    public async Task AnimateHide()
    {
        var clock = Element.Canvas!.Clock;
        for (var left = 1f; ; await Wait.NextFrame())
        {
            left -= MathF.Min(clock.FrameSeconds / HideSeconds, MostAtOnce);
            Element.Alpha = MathF.Max(0, left);
            if (left <= 0)
                return;
        }
    }
}
