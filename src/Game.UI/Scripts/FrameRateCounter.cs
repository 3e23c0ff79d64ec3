using Engine.Canvas;

namespace Game.UI.Scripts;

/// <summary>Tells how many frames came in a second, and how long the slowest of them took.</summary>
public sealed class FrameRateCounter : ViewContext, ICanvasUpdate
{
    const double SecondsOfAReading = 0.5;

    [ViewPart] readonly Text reading;

    DateTime start;
    DateTime last;
    double slowest;
    int frames;

    public override int VariablesCount => 0;

    // The clock's own frame times leave out the worst hitches.
    DateTime Now => Element.Canvas!.Clock.UtcNow;

    public override ViewVariable GetVariable(int index) => throw new ArgumentOutOfRangeException(nameof(index));

    public void Update(float seconds)
    {
        var now = Now;
        (slowest, last, frames) = (Math.Max(slowest, (now - last).TotalMilliseconds), now, frames + 1);
        var passed = (now - start).TotalSeconds;
        if (passed < SecondsOfAReading)
            return;

        Span<char> letters = stackalloc char[40];
        letters.TryWrite($"{frames / passed:0} FPS, {slowest:0} ms", out var length);
        reading.SetContent(letters[..length]);
        Begin();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Begin();
    }

    void Begin() => (start, last, slowest, frames) = (Now, Now, 0, 0);
}
