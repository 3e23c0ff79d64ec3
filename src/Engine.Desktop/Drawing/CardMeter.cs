using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Finds out how large the pictures may be that this graphics card draws, and remembers it for the next start.</summary>
sealed class CardMeter(string card, Preferences preferences)
{
    readonly PictureScale scale = new(preferences.GetInt(Key(card)));
    readonly CardClock clock = new();
    long shown = Stopwatch.GetTimestamp();
    long drawn;
    float known;
    bool hasPicture;

    /// <summary>The main picture's sides, in parts of the window's.</summary>
    public float Scale => scale.Value;

    /// <summary>Lets the pictures grow again when the next scene is there.</summary>
    public void FindAnew() => scale.FindAnew();

    /// <summary>The game has done its part of a frame, and drawing begins.</summary>
    public void BeginFrame(Vector2 window, float refreshRate)
    {
        drawn = Stopwatch.GetTimestamp();
        scale.Fit(window, refreshRate);
        while (known == Scale && clock.TryRead(out var time))
            scale.Add(time);
        if (known == Scale)
            return;
        known = Scale;
        clock.Forget();
        Log.Info($"The picture has {Scale} of the window's sides");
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
        if (hasPicture && Raylib.IsWindowFocused()) // the desktop may let those behind other windows wait
            scale.AddFrame((float)Stopwatch.GetElapsedTime(shown, now).TotalMilliseconds, (float)Stopwatch.GetElapsedTime(shown, drawn).TotalMilliseconds);
        (shown, hasPicture) = (now, false);
    }

    public void Remember() => preferences.SetInt(Key(card), (int)scale.TooMany);

    static string Key(string card) => $"too many pixels in a millisecond on {card}";
}
