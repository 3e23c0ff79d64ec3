using Engine.Canvas;

namespace Game.UI.Scripts;

/// <summary>Tells how many frames came in a second, and how long the slowest of them took.</summary>
public sealed class FrameRateCounter : ViewContext, ICanvasUpdate
{
    const float SecondsOfAReading = 0.5f;

    [ViewPart] readonly Text reading;

    float passed;
    float slowest;
    int frames;

    public override int VariablesCount => 0;

    public override ViewVariable GetVariable(int index) => throw new ArgumentOutOfRangeException(nameof(index));

    public void Update(float seconds)
    {
        var frame = Element.Canvas!.Clock.FrameSeconds;
        if (frame <= 0)
            return; // another step of a frame that was counted
        (passed, slowest, frames) = (passed + frame, MathF.Max(slowest, frame), frames + 1);
        if (passed < SecondsOfAReading)
            return;

        Span<char> letters = stackalloc char[40];
        letters.TryWrite($"{frames / passed:0} FPS, {slowest * 1000:0} ms", out var length);
        reading.SetContent(letters[..length]);
        Begin();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Begin();
    }

    void Begin() => (passed, slowest, frames) = (0, 0, 0);
}
