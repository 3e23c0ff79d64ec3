namespace Engine.Canvas.Sequences;

/// <summary>Plays steps one after the other or side by side, forwards and backwards, in real time.</summary>
/// <remarks>
/// Whoever starts a sequence may ask to be told when it has finished, and is told exactly once.
/// One that is started anew, rewound, cleared or hidden meanwhile has finished too.
/// </remarks>
public sealed class AnimationSequence : ElementBehaviour, ICanvasUpdate
{
    Action? finished;
    float time;
    float length;
    bool isPrepared;
    bool isAtBeginning = true;
    bool isBackwards;
    bool isNew;

    // Rises with each order to play, stop or jump. The code of a step may give one, and then the running one ends.
    int orders;

    /// <summary>What code and bindings call it.</summary>
    public string Name { get; set; } = "";

    /// <summary>What it plays. A change counts from the next play on.</summary>
    public List<SequenceStep> Steps { get; } = [];

    /// <summary>Whether it plays now.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether it goes to a place without playing what lies on the way.</summary>
    internal bool IsJumping { get; private set; }

    /// <summary>Plays from the beginning.</summary>
    public void Play(Action? onFinished = null) => PlayForward(resetFirst: true, onFinished);

    /// <summary>Plays from the beginning, or goes on from where it is.</summary>
    public void PlayForward(bool resetFirst = true, Action? onFinished = null)
    {
        if (resetFirst || isAtBeginning)
        {
            var skipped = resetFirst ? 0 : time;
            Prepare();
            time = skipped;
        }
        Start(isBackwards: false, onFinished);
    }

    /// <summary>Plays backwards from the end, or goes back from where it is.</summary>
    public void PlayBackwards(bool completeFirst = true, Action? onFinished = null)
    {
        if (completeFirst || !isPrepared)
            Prepare();
        if (completeFirst)
            JumpTo(length);
        Start(isBackwards: true, onFinished);
    }

    /// <summary>Stops and puts everything back to how it is at the beginning. The next play may leave out the delay of the first step.</summary>
    public void Rewind(bool includeDelay = true)
    {
        orders++;
        Prepare();
        if (!includeDelay && Steps.Count > 0)
            time = MathF.Max(0, Steps[0].Delay);
        Finish();
    }

    /// <summary>Goes to the end at once. Steps on the way that run code do so, unless they are left out.</summary>
    public void Complete(bool runCalls = true)
    {
        if (!isPrepared)
            Prepare();
        orders++;
        if (!runCalls)
            JumpTo(length);
        if (MoveForward(length))
            Finish();
    }

    /// <summary>Stops, leaves everything as it is, and forgets how far it was.</summary>
    public void ClearPlayingSequence()
    {
        orders++;
        (time, isPrepared, isAtBeginning) = (0, false, true);
        Finish();
    }

    /// <summary>Stands still until it is played again. It has not finished.</summary>
    public void Pause()
    {
        orders++;
        IsPlaying = false;
    }

    /// <summary>Runs every frame in real time.</summary>
    public void Update(float seconds)
    {
        if (!IsPlaying)
            return;
        if (isNew)
        {
            isNew = false; // the frame in which it began was perhaps a long one, and nothing of it has been seen
            return;
        }
        if (isBackwards)
            MoveBackwards(MathF.Max(0, time - seconds));
        else if (!MoveForward(MathF.Min(length, time + seconds)))
            return;
        if (time == (isBackwards ? 0 : length))
            Finish();
    }

    /// <inheritdoc/>
    protected internal override void OnRenewed()
    {
        if (isPrepared)
            Reset();
        ClearPlayingSequence();
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        orders++;
        if (IsPlaying)
            JumpTo(isBackwards ? 0 : length);
        Finish();
    }

    // Lays the steps out on the timeline and shows its beginning.
    void Prepare()
    {
        if (isPrepared)
            Reset();
        var (earliest, end) = (0f, 0f);
        foreach (var step in Steps)
        {
            if (!step.Join)
                earliest = end;
            end = MathF.Max(end, step.Prepare(this, earliest));
        }
        (time, length, isPrepared, isAtBeginning) = (0, end, true, true);
        Reset();
    }

    // Backwards, because what the first steps touched may have been touched again by later ones.
    void Reset()
    {
        for (var i = Steps.Count - 1; i >= 0; i--)
            Steps[i].Reset();
    }

    void Start(bool isBackwards, Action? onFinished)
    {
        orders++;
        var former = finished;
        (finished, this.isBackwards, isNew, IsPlaying) = (onFinished, isBackwards, true, true);
        former?.Invoke();
        // It plays as soon as it can be seen. Until then nobody should wait for it.
        if (!IsLive)
            Report();
    }

    void Finish()
    {
        IsPlaying = false;
        Report();
    }

    void Report()
    {
        var told = finished;
        finished = null;
        told?.Invoke();
    }

    void JumpTo(float place)
    {
        IsJumping = true;
        if (place < time)
            MoveBackwards(place);
        else
            MoveForward(place);
        IsJumping = false;
    }

    // False when a step on the way gave the sequence another order.
    bool MoveForward(float place)
    {
        (time, isAtBeginning) = (place, false);
        var order = orders;
        foreach (var step in Steps)
        {
            step.PlayForward(time);
            if (order != orders)
                return false;
        }
        return true;
    }

    void MoveBackwards(float place)
    {
        (time, isAtBeginning) = (place, place == 0);
        for (var i = Steps.Count - 1; i >= 0; i--)
            Steps[i].PlayBackwards(time);
    }
}
