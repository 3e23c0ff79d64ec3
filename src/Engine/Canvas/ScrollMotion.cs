namespace Engine.Canvas;

/// <summary>How a scroll moves: with the finger, gliding on when let go, and springing back from beyond its ends. Speeds are units a second.</summary>
sealed class ScrollMotion(Scroll scroll) : ElementBehaviour, ICanvasUpdate
{
    // The seconds in which a glide loses most of its speed.
    const float GlideTime = 0.325f;

    // The seconds that count for the speed with which a finger lets go.
    const float FingerTime = 0.02f;

    // A mouse tells its place less often than a fast screen shows it. Only after so many seconds without news does it stand still.
    const float Silence = 0.015f;

    // What begins and ends within two slow frames took about so many seconds.
    const float FlickTime = 0.08f;

    const float SpringRate = 14;
    const float WheelStep = 160;
    const float Slowest = 10;
    const float RunningSpeed = 150;

    // The part of the finger's way that the content still follows just beyond an end.
    const float Softness = 0.55f;

    bool isHeld;
    float grabbed;
    float fingerWay;
    float before;
    float sinceNews;
    float speed;
    int framesHeld;

    public float Offset
    {
        get;
        private set
        {
            field = value;
            scroll.Show(value);
        }
    }

    public bool IsGliding => MathF.Abs(speed) > RunningSpeed && !isHeld;

    float Nearest => Math.Clamp(Offset, 0, scroll.Range);

    public void Grab() => (isHeld, grabbed, fingerWay, before, sinceNews, speed, framesHeld) = (true, Harden(Offset), 0, Offset, 0, 0, 0);

    /// <summary>Moves the content as far as the finger has come since it took hold.</summary>
    public void Follow(float way)
    {
        if (!isHeld)
            return;
        fingerWay = way;
        Offset = Soften(grabbed + way);
    }

    /// <summary>Glides on as the finger went, given how long the frame took in which it left.</summary>
    public void LetGo(float frameSeconds)
    {
        // On a slow machine the finger comes and goes in the middle of frames. In the last one it may have moved for a moment only.
        if (isHeld && frameSeconds > FingerTime)
            speed = framesHeld < 2 ? fingerWay / MathF.Min(frameSeconds, FlickTime) : MathF.MaxMagnitude(speed, (Offset - before) / frameSeconds);
        isHeld = false;
    }

    /// <summary>Glides on by some lines of a mouse wheel.</summary>
    public void Turn(float lines)
    {
        var goal = Math.Clamp(Offset + speed * GlideTime - lines * WheelStep, 0, scroll.Range);
        speed = (goal - Offset) / GlideTime;
    }

    public void JumpTo(float offset) => (Offset, speed, isHeld) = (offset, 0, false);

    /// <summary>After a change of the content or the window: a list that stands still stays where it is, unless its end is nearer now.</summary>
    public void Fit()
    {
        if (!isHeld && speed == 0)
            Offset = Nearest;
    }

    public void Update(float seconds)
    {
        if (seconds <= 0)
            return;
        if (isHeld)
            MeasureSpeed(Element.Canvas!.Clock.FrameSeconds);
        else if (Offset != Nearest)
            SpringBack(seconds);
        else if (speed != 0)
            Glide(seconds);
    }

    protected override void OnDisabled() => JumpTo(Nearest);

    // Of a frame's steps only the first hears of the finger, and is told the frame's whole time.
    void MeasureSpeed(float seconds)
    {
        if (seconds <= 0)
            return;
        framesHeld++;
        sinceNews += seconds;
        if (Offset == before && sinceNews < Silence)
            return;
        speed += ((Offset - before) / sinceNews - speed) * (1 - MathF.Exp(-sinceNews / FingerTime));
        (before, sinceNews) = (Offset, 0);
    }

    void Glide(float seconds)
    {
        var kept = MathF.Exp(-seconds / GlideTime);
        Offset += speed * GlideTime * (1 - kept);
        speed = MathF.Abs(speed) > Slowest ? speed * kept : 0;
    }

    // A spring that comes to rest without swinging, solved exactly, so that long frames don't shake it.
    void SpringBack(float seconds)
    {
        var end = Nearest;
        var beyond = Offset - end;
        var push = speed + SpringRate * beyond;
        var kept = MathF.Exp(-SpringRate * seconds);
        speed = (speed - SpringRate * push * seconds) * kept;
        beyond = (beyond + push * seconds) * kept;
        if (MathF.Abs(beyond) < 0.5f && MathF.Abs(speed) < Slowest)
            (beyond, speed) = (0, 0);
        Offset = end + beyond;
    }

    // Beyond an end the content follows less and less, and never by more than the window's length.
    float Soften(float offset)
    {
        var end = Math.Clamp(offset, 0, scroll.Range);
        var part = MathF.Abs(offset - end) * Softness / scroll.Length;
        return end + MathF.CopySign(scroll.Length * (1 - 1 / (part + 1)), offset - end);
    }

    float Harden(float offset)
    {
        var end = Math.Clamp(offset, 0, scroll.Range);
        var part = 1 / (1 - MathF.Min(MathF.Abs(offset - end) / scroll.Length, 0.9f)) - 1;
        return end + MathF.CopySign(scroll.Length * part / Softness, offset - end);
    }
}
