namespace Engine.Reactive;

/// <summary>A stretch of code whose reads the running computation does not follow.</summary>
public readonly ref struct Untracked
{
    readonly Computation? reader;

    Untracked(Computation? reader) => this.reader = reader;

    /// <summary>Begins the stretch. It ends with the "using" that holds the result.</summary>
    public static Untracked Scope()
    {
        var scope = new Untracked(Computation.Current);
        Computation.Current = null;
        return scope;
    }

    /// <summary>Ends the stretch.</summary>
    public void Dispose() => Computation.Current = reader;
}
