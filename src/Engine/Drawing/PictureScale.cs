namespace Engine.Drawing;

/// <summary>Decides how large the scene's picture may be, in parts of the window's sides, so that a graphics card draws it in time.</summary>
/// <remarks>A card with time to spare lowers its clock and looks slow. It can do more than it says, never less, so its answer alone may only enlarge the picture. Frames that come late make it smaller, and where they are few, its answer tells whether it is to blame.</remarks>
public sealed class PictureScale
{
    const float Step = 0.25f;
    const float Most = 2;
    const float Least = 0.75f;

    // The pixels of such a window are so small that half of its sides are enough.
    const float DenseWindow = 2560 * 1440;
    const float LeastInDenseWindow = 0.5f;

    const float MostPixels = 3840 * 2160;

    // The rest is for shadows, interface, and whatever else the card does between two refreshes of the screen.
    const float PartOfRefresh = 0.42f;

    // A frame that lasts longer than this was not ready for the next refresh.
    const float Late = 1.3f;

    // Drivers run ahead of the card, so one that is a little too slow makes only some frames late. More than this part of the last ones is too many.
    const float SomeLate = 0.1f;
    const float LastFrames = 120;

    // A busy machine has as many late frames, and a smaller picture wouldn't help. The card is to blame when the picture alone takes this part of a frame.
    const float Busy = 0.8f;

    // Their medians count, so a single slow one changes nothing.
    readonly float[] pictures = new float[9];
    readonly float[] frames = new float[17];
    int pictureCount;
    int frameCount;
    float pictureTime;
    float partLate;
    float mean;
    Vector2 window;
    float refresh;
    float pace;
    float lateBefore = float.PositiveInfinity;

    /// <summary>Begins at the window's size, or below what came late the last time.</summary>
    public PictureScale(float tooMany = 0) => TooMany = tooMany;

    /// <summary>The picture's sides, in parts of the window's.</summary>
    public float Value { get; private set; }

    /// <summary>How many pixels in a millisecond are too many for the card, or 0 while nobody knows.</summary>
    public float TooMany { get; private set; }

    float LeastHere => window.X * window.Y < DenseWindow ? Least : LeastInDenseWindow;

    /// <summary>What a window leaves of a scale: no picture has more pixels than the largest screens, unless the window itself has.</summary>
    public static float Limit(float scale, Vector2 window) => MathF.Min(scale, MathF.Max(1, MathF.Sqrt(MostPixels / (window.X * window.Y))));

    /// <summary>Tells the window's size in pixels and how often its screen refreshes in a second.</summary>
    public void Fit(Vector2 window, float refreshRate)
    {
        if (this.window == window && refresh == 1000 / refreshRate)
            return;
        if (this.window != default && window.X * window.Y > this.window.X * this.window.Y)
            TooMany = 0; // what came late in a small window may have been another program's fault, and would blur a large one for weeks
        this.window = window;
        refresh = pace = mean = 1000 / refreshRate;
        Begin(InTime(1));
    }

    /// <summary>Lets the picture grow again, because the card has something new to draw.</summary>
    public void FindAnew()
    {
        // Another program may have held up the card, so after a dozen battles larger pictures are tried again.
        var most = InTime(Most);
        TooMany *= 1.01f;
        if (InTime(Most) > most)
            TooMany = 0;
        Begin(MathF.Max(Value, InTime(1)));
    }

    /// <summary>Tells how many milliseconds the card worked on a picture of this size.</summary>
    public void Add(float time)
    {
        // Some drivers answer, but measure nothing.
        if (time <= 0)
            return;
        pictures[pictureCount++] = time;
        if (pictureCount < pictures.Length)
            return;
        var isFirst = pictureTime == 0;
        (pictureTime, pictureCount) = (Median(pictures), 0);
        if (isFirst) // in the middle of a scene the player would see it grow
            Grow(Value * MathF.Sqrt(refresh * PartOfRefresh / pictureTime));
    }

    /// <summary>Tells how many milliseconds a whole frame took, and how many of them the game itself worked.</summary>
    public void AddFrame(float time, float work)
    {
        // Nobody knows what the card could do while the game itself is slow. With a slow card it also works more in a frame, which has more steps then.
        mean = MathF.Max(refresh, mean + (time - mean) / frames.Length);
        if (work >= mean / 2)
            return;
        partLate += ((time > pace * Late ? 1 : 0) - partLate) / LastFrames;
        frames[frameCount++] = time;
        if (frameCount < frames.Length)
            return;
        frameCount = 0;
        var median = Median(frames);
        if (median > pace * Late)
        {
            Shrink(median);
            return;
        }
        (lateBefore, pace) = (float.PositiveInfinity, Math.Clamp(median, refresh, pace));
        var isSilent = pictureTime == 0 && pictureCount == 0;
        if (partLate > SomeLate && (isSilent || pictureTime > pace * Busy))
            Shrink(median);
        else if (isSilent)
            Grow(Value + Step);
    }

    static float Median(float[] times)
    {
        Array.Sort(times);
        return times[times.Length / 2];
    }

    void Begin(float value) => (Value, pictureTime, partLate, pictureCount, frameCount) = (value, 0, 0, 0, 0);

    void Grow(float wanted)
    {
        if (InTime(wanted) > Value)
            Begin(InTime(wanted));
    }

    void Shrink(float time)
    {
        if (Value > LeastHere)
        {
            var between = Value - Step / 2;
            TooMany = window.X * window.Y * between * between / refresh;
            Begin(InTime(Value));
            lateBefore = time;
        }
        else if (MathF.Abs(time / lateBefore - 1) < 0.05f)
        {
            // A smaller picture comes just as late, so the desktop or the driver shows fewer frames than the screen could.
            (pace, TooMany) = (time, 0);
            FindAnew();
        }
    }

    // The largest size up to the wanted one that never came late.
    float InTime(float wanted)
    {
        var pixels = window.X * window.Y;
        var most = TooMany > 0 ? MathF.Sqrt(TooMany * refresh / pixels) : Most;
        var size = MathF.Floor(MathF.Min(wanted, most) / Step) * Step;
        return Limit(Math.Clamp(size, LeastHere, Most), window);
    }
}
