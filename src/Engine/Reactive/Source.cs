namespace Engine.Reactive;

/// <summary>Something that computations read and that tells them when it changes.</summary>
public abstract class Source
{
    Link? readers;
    int lastRun;

    private protected Source() { }

    internal virtual int Version => 0;

    // Plain signals tell their readers of every change themselves, so there is nothing to find out.
    internal virtual bool HasChangedSince(int version) => false;

    internal void AddReader(Link link)
    {
        if (readers == null)
        {
            readers = link;
            link.PreviousReader = link;
            return;
        }
        link.PreviousReader = readers.PreviousReader;
        readers.PreviousReader!.NextReader = link;
        readers.PreviousReader = link;
    }

    internal void RemoveReader(Link link)
    {
        if (link == readers)
            readers = link.NextReader;
        else
            link.PreviousReader!.NextReader = link.NextReader;
        if ((link.NextReader ?? readers) is { } behind)
            behind.PreviousReader = link.PreviousReader;
        link.NextReader = null;
        link.PreviousReader = null;
    }

    private protected void RecordRead()
    {
        // A run that reads the same thing a thousand times needs to know it once.
        if (Computation.Current is not { } reader || reader.Run == lastRun)
            return;
        lastRun = reader.Run;
        reader.Follow(this);
    }

    private protected void TellReaders(Freshness freshness)
    {
        for (var link = readers; link != null; link = link.NextReader)
            link.Reader.Doubt(freshness);
    }
}
