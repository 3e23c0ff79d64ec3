using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;

namespace Engine.Desktop.Drawing;

/// <summary>Finds out how large the pictures may be that this graphics card draws, and remembers it for the next start.</summary>
sealed class CardMeter(string card, Preferences preferences)
{
    readonly PictureScale scale = new(preferences.GetInt(Key(card)));
    readonly CardClock clock = new();
    long shown = Stopwatch.GetTimestamp();
    long drawn;
    bool hasPicture;

    /// <summary>The main picture's sides, in parts of the window's.</summary>
    public float Scale => scale.Value;

    /// <summary>Lets the pictures grow again when the next scene is there.</summary>
    public void FindAnew() => scale.FindAnew();

    /// <summary>The game has done its part of a frame, and drawing begins.</summary>
    public void BeginFrame(Vector2 window, float refreshRate)
    {
        drawn = Stopwatch.GetTimestamp();
        var before = Scale;
        scale.Fit(window, refreshRate);
        while (before == Scale && clock.TryRead(out var time))
            scale.Add(time);
        if (before == Scale)
            return;
        clock.Forget();
        Log.Info($"The picture has {Scale} of the window's sides: the card fills {scale.Speed:0} pixels in a millisecond");
    }

    public void BeginPicture() => clock.Begin();

    public void EndPicture()
    {
        clock.End();
        hasPicture = true;
    }

    /// <summary>The frame has reached the screen.</summary>
    public void EndFrame()
    {
        var now = Stopwatch.GetTimestamp();
        if (hasPicture)
            scale.AddFrame((float)Stopwatch.GetElapsedTime(shown, now).TotalMilliseconds, (float)Stopwatch.GetElapsedTime(shown, drawn).TotalMilliseconds);
        (shown, hasPicture) = (now, false);
    }

    public void Remember()
    {
        if (scale.Speed > 0)
            preferences.SetInt(Key(card), (int)scale.Speed);
    }

    static string Key(string card) => $"pixels in a millisecond on {card}";
}
