namespace Engine.Reactive;

/// <summary>Code that knows what it read in its last run, and hears when that changes.</summary>
public abstract class Computation : Source, IDisposable
{
    static int runs;

    Link? firstSource;
    Link? lastSource;
    bool isBusy;

    private protected Computation(Lifetime lifetime) => lifetime.Register(this);

    // The computation whose reads are recorded now.
    internal static Computation? Current { get; set; }

    // The number of the last run, different for every run of every computation.
    internal int Run { get; private set; }

    internal Freshness Freshness { get; private set; } = Freshness.Unknown;

    // Whether the last run came to its end.
    private protected bool HasResult { get; set; }

    // Hears that something changed, and passes it on the first time.
    internal void Doubt(Freshness freshness)
    {
        if (freshness <= Freshness)
            return;
        var isNews = Freshness < Freshness.Doubtful;
        Freshness = freshness;
        if (isNews)
            PassDoubtOn();
    }

    // Takes up a source that the running code reads. Mostly it reads the same things in the same order again.
    internal void Follow(Source source)
    {
        var link = lastSource == null ? firstSource : lastSource.NextSource;
        if (link?.Source != source)
        {
            link = Link.Take(source, this, link);
            if (lastSource == null)
                firstSource = link;
            else
                lastSource.NextSource = link;
        }
        link.Version = source.Version;
        lastSource = link;
    }

    private protected abstract void RunCode();

    private protected virtual void PassDoubtOn() => TellReaders(Freshness.Doubtful);

    // Runs the code, unless everything that it read turns out to be as it was.
    private protected void Refresh()
    {
        if (Freshness == Freshness.Ended)
            throw new ObjectDisposedException(ToString(), "It was read after its lifetime had ended.");
        if (isBusy)
            throw new InvalidOperationException($"{this} needs its own result to compute it");

        isBusy = true;
        try
        {
            var isDoubtful = Freshness == Freshness.Doubtful;
            // From here on a change raises the freshness again, even one that the code makes itself.
            Freshness = Freshness.Unknown;
            if (!isDoubtful || !HasResult || HasChangedSource())
                RunTracked();
            if (Freshness == Freshness.Unknown)
                Freshness = Freshness.Fresh;
        }
        finally
        {
            isBusy = false;
        }
    }

    // Leaves the code as it is until the next change. Its sources are brought up to date, because one that is not doesn't pass a change on.
    private protected void Rest()
    {
        for (var link = firstSource; link != null; link = link.NextSource)
            link.Source.HasChangedSince(link.Version);
        Freshness = Freshness.Fresh;
    }

    // Lets go of everything that was read.
    private protected void Unfollow()
    {
        lastSource = null;
        UnfollowRest();
    }

    void IDisposable.Dispose()
    {
        Freshness = Freshness.Ended;
        Unfollow();
    }

    void RunTracked()
    {
        var outer = Current;
        Current = this;
        Run = ++runs;
        lastSource = null;
        var isDone = false;
        try
        {
            RunCode();
            isDone = true;
        }
        finally
        {
            HasResult = isDone;
            Current = outer;
            if (Freshness == Freshness.Ended)
                lastSource = null;
            UnfollowRest();
        }
    }

    // In the order of reading: an early source often decides whether a later one may be read at all.
    bool HasChangedSource()
    {
        for (var link = firstSource; link != null; link = link.NextSource)
            if (link.Source.HasChangedSince(link.Version))
                return true;
        return Freshness != Freshness.Unknown;
    }

    void UnfollowRest()
    {
        var link = lastSource == null ? firstSource : lastSource.NextSource;
        if (lastSource == null)
            firstSource = null;
        else
            lastSource.NextSource = null;
        while (link != null)
        {
            var next = link.NextSource;
            link.GiveBack();
            link = next;
        }
    }
}
