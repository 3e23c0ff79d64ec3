namespace Engine.Drawing;

/// <summary>Decides how large the scene's picture may be, in parts of the window's sides, so that a graphics card draws it in time.</summary>
/// <remarks>It is found when something new is shown, and stays from then on. Only a card that is slow for longer than a moment gets less to do.</remarks>
public sealed class PictureScale
{
    // A picture as large as the window is sharpest, and small differences aren't worth a change, so there are only steps.
    const float Step = 0.25f;
    const float Most = 2;
    const float Least = 0.75f;

    // The pixels of such a window are so small that half of its sides are enough.
    const float DenseWindow = 2560 * 1440;
    const float LeastInDenseWindow = 0.5f;

    const float MostPixels = 3840 * 2160;

    // The other half is for shadows, interface, and whatever else the card does between two refreshes of the screen.
    const float PartOfRefresh = 0.5f;

    // How far the card must be from what it may take before the size changes.
    const float Tolerance = 0.15f;

    // Their median counts, so a single slow picture changes nothing. Where a few already take long, nobody waits for more.
    const int PicturesAtOnce = 9;
    const int FewPictures = 3;
    const float Long = 250;

    // So often in a row must the card have been slow, which is about a second.
    const int SlowForLong = 7;

    // Cards answer after a few frames, or never.
    const int LongestAnswer = 30;

    // A frame that lasts longer than this was not ready for the next refresh.
    const float Late = 1.3f;

    readonly float[] times = new float[PicturesAtOnce];
    int count;
    float sum;
    int slow;
    int unanswered;
    bool mayGrow;
    bool isFound;
    Vector2 window;
    float refresh;

    /// <summary>Begins with what the card could do the last time, or with the smallest picture.</summary>
    public PictureScale(float speed = 0) => Speed = speed;

    /// <summary>The picture's sides, in parts of the window's.</summary>
    public float Value { get; private set; }

    /// <summary>How many pixels the card fills in a millisecond, or 0 while nobody knows.</summary>
    public float Speed { get; private set; }

    float LeastHere => window.X * window.Y < DenseWindow ? Least : LeastInDenseWindow;

    /// <summary>What a window leaves of a scale: no picture has more pixels than the largest screens, unless the window itself has.</summary>
    public static float Limit(float scale, Vector2 window) => MathF.Min(scale, MathF.Max(1, MathF.Sqrt(MostPixels / (window.X * window.Y))));

    /// <summary>Tells the window's size in pixels and how often its screen refreshes in a second.</summary>
    public void Fit(Vector2 window, float refreshRate)
    {
        var refresh = 1000 / refreshRate;
        if (this.window == window && this.refresh == refresh)
            return;
        (this.window, this.refresh) = (window, refresh);
        Value = Speed > 0 ? InTime(1) : Math.Clamp(Value, LeastHere, Limit(Most, window));
        FindAnew();
    }

    /// <summary>Lets the picture grow again, because the card has something new to draw.</summary>
    public void FindAnew()
    {
        (mayGrow, isFound) = (true, false);
        Forget();
    }

    /// <summary>Tells how many milliseconds the card worked on a picture of this size.</summary>
    public void Add(float time)
    {
        if (time <= 0)
            return; // some drivers answer, but measure nothing
        unanswered = 0;
        if (!TryFindMedian(time, out var median))
            return;
        Speed = window.X * window.Y * Value * Value / median;
        Change(Math.Clamp(Value, InTime(1 - Tolerance), InTime(1 + Tolerance)));
    }

    /// <summary>Tells how many milliseconds a whole frame took, and how many of them the game itself worked. It counts while the card doesn't say what it does.</summary>
    public void AddFrame(float time, float work)
    {
        if (unanswered < LongestAnswer)
            unanswered++;
        else if (work < refresh / 2 && TryFindMedian(time, out var median))
            Change(Math.Clamp(Value + (median > refresh * Late ? -Step : Step), LeastHere, Limit(Most, window)));
    }

    void Change(float wanted)
    {
        if (wanted == Value || wanted > Value && !mayGrow)
            (mayGrow, isFound, slow) = (false, true, 0);
        else if (!isFound || ++slow == SlowForLong)
        {
            mayGrow &= wanted > Value;
            Value = wanted;
            Forget();
        }
    }

    // The largest picture that the card fills within a part of the time that it may take.
    float InTime(float part)
    {
        var side = MathF.Sqrt(Speed * refresh * PartOfRefresh * part / (window.X * window.Y));
        return Limit(Math.Clamp(MathF.Floor(side / Step) * Step, LeastHere, Most), window);
    }

    bool TryFindMedian(float time, out float median)
    {
        times[count++] = time;
        sum += time;
        median = 0;
        if (count < (sum < Long ? PicturesAtOnce : FewPictures))
            return false;
        Array.Sort(times, 0, count);
        median = times[count / 2];
        (count, sum) = (0, 0);
        return true;
    }

    void Forget() => (count, sum, slow) = (0, 0, 0);
}
