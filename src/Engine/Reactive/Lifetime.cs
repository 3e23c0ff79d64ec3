using Engine.Hosting;

namespace Engine.Reactive;

/// <summary>How long something lives. Whatever is bound to it ends with it, the last first.</summary>
public sealed class Lifetime
{
    // Fewer gaps than these are not worth the way through the list.
    const int FewGaps = 32;

    readonly Lifetime? parent;

    // Lifetimes that ended before this one left gaps.
    List<object?>? bound;
    int gaps;

    // Where this one is in the list of its parent.
    int place;

    Lifetime() { }

    Lifetime(Lifetime parent)
    {
        Depth = parent.Depth + 1;
        this.parent = parent;
        parent.Bind(this);
    }

    /// <summary>The lifetime that never ends.</summary>
    public static Lifetime Eternal { get; } = new();

    /// <summary>Whether the lifetime has ended or is ending now.</summary>
    public bool IsDisposed { get; private set; }

    // Whether everything bound has ended. Until then it can still read the values that were made before it.
    internal bool IsOver { get; private set; }

    // The number of lifetimes around this one.
    internal int Depth { get; }

    /// <summary>Runs an action when the lifetime ends; at once, if it has.</summary>
    public void Register(Action ending) => Bind(ending);

    /// <summary>Disposes of something when the lifetime ends; at once, if it has.</summary>
    public void Register(IDisposable disposable) => Bind(disposable);

    /// <summary>Makes a lifetime that ends with this one, or earlier when its controller is disposed.</summary>
    public LifetimeController CreateNested() => new(new Lifetime(this));

    internal void End()
    {
        if (IsDisposed)
            return;
        IsDisposed = true;
        parent?.Forget(this);
        while (bound is [.., var last])
        {
            bound.RemoveAt(bound.Count - 1);
            if (last != null)
                End(last);
        }
        IsOver = true;
    }

    void Bind(object ending)
    {
        if (IsDisposed)
            End(ending);
        else if (this != Eternal)
        {
            bound ??= [];
            if (ending is Lifetime nested)
                nested.place = bound.Count;
            bound.Add(ending);
        }
    }

    void Forget(Lifetime nested)
    {
        if (bound == null || nested.place >= bound.Count || bound[nested.place] != nested)
            return;
        bound[nested.place] = null;
        gaps++;
        if (gaps > FewGaps && gaps > bound.Count / 2)
            CloseGaps(bound);
    }

    void CloseGaps(List<object?> bound)
    {
        bound.RemoveAll(static ending => ending == null);
        gaps = 0;
        for (var i = 0; i < bound.Count; i++)
            if (bound[i] is Lifetime nested)
                nested.place = i;
    }

    static void End(object ending)
    {
        using var _ = Untracked.Scope(); // a reaction that ends a lifetime does not depend on what is read on the way out
        try
        {
            switch (ending)
            {
                case Action action:
                    action();
                    break;
                case IDisposable disposable:
                    disposable.Dispose();
                    break;
                case Lifetime nested:
                    nested.End();
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Something failed to end with its lifetime; the rest ends all the same");
        }
    }
}
