namespace Engine.Desktop.Drawing;

/// <summary>Measures how long the graphics card works on a picture. It is asked some frames later, so that nobody waits for the answer.</summary>
sealed unsafe class CardClock
{
    const int TimeElapsed = 0x88BF;
    const int Result = 0x8866;
    const int IsReady = 0x8867;

    // Drivers run a few frames ahead of the card.
    const int Questions = 6;

    readonly delegate* unmanaged<int, uint, void> begin = (delegate* unmanaged<int, uint, void>)DriverCalls.Find("glBeginQuery");
    readonly delegate* unmanaged<int, void> end = (delegate* unmanaged<int, void>)DriverCalls.Find("glEndQuery");
    readonly delegate* unmanaged<uint, int, ulong*, void> read = (delegate* unmanaged<uint, int, ulong*, void>)DriverCalls.Find("glGetQueryObjectui64v");
    readonly uint[] questions = new uint[Questions];
    int asked;
    int answered;
    int stale;
    bool isRunning;

    public CardClock()
    {
        var make = (delegate* unmanaged<int, uint*, void>)DriverCalls.Find("glGenQueries");
        if (make == null || begin == null || end == null || read == null)
            return;
        fixed (uint* all = questions)
            make(Questions, all);
    }

    // An old question may be asked again only when its answer was read.
    public void Begin()
    {
        isRunning = questions[0] != 0 && asked - answered < Questions;
        if (isRunning)
            begin(TimeElapsed, questions[asked % Questions]);
    }

    public void End()
    {
        if (!isRunning)
            return;
        end(TimeElapsed);
        asked++;
    }

    /// <summary>Takes the next answer, in milliseconds, if there is one.</summary>
    public bool TryRead(out float time)
    {
        time = 0;
        while (answered < asked)
        {
            var question = questions[answered % Questions];
            ulong value = 0;
            read(question, IsReady, &value);
            if (value == 0)
                return false;
            read(question, Result, &value);
            time = value / 1e6f;
            if (answered++ >= stale)
                return true;
        }
        return false;
    }

    /// <summary>Whatever was asked until now is not of interest any more.</summary>
    public void Forget() => stale = asked;
}
