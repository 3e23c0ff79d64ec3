namespace Engine.Reactive;

/// <summary>Something that can be read and can change, whose value is kept elsewhere.</summary>
public class Signal : Source
{
    /// <summary>Records that the running computation read this.</summary>
    public void Track() => RecordRead();

    /// <summary>Tells everything that read this that it changed.</summary>
    public void Invalidate() => TellReaders(Freshness.Stale);
}
