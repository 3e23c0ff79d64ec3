namespace Engine.Reactive;

// One source that one computation read. It stands in the lists of both, so that either can let go without a search.
sealed class Link
{
    static Link? spare;

    internal Source Source = null!;
    internal Computation Reader = null!;

    // The version of the source that the reader saw.
    internal int Version;

    internal Link? NextSource;
    internal Link? NextReader;

    // The first reader of a source has the last one here.
    internal Link? PreviousReader;

    internal static Link Take(Source source, Computation reader, Link? nextSource)
    {
        var link = spare ?? new Link();
        spare = link.NextSource;
        link.Source = source;
        link.Reader = reader;
        link.NextSource = nextSource;
        source.AddReader(link);
        return link;
    }

    internal void GiveBack()
    {
        Source.RemoveReader(this);
        Source = null!;
        Reader = null!;
        NextSource = spare;
        spare = this;
    }
}
