using Engine.Hosting;

namespace Engine.Reactive;

/// <summary>How long something lives. Whatever is bound to it ends with it, the last first.</summary>
public sealed class Lifetime
{
    readonly LinkedList<object> bound = [];
    readonly LinkedListNode<object>? place;

    Lifetime() { }

    Lifetime(Lifetime parent)
    {
        Depth = parent.Depth + 1;
        place = parent.Bind(this);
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
        place?.List?.Remove(place);
        while (bound.Last is { } last)
        {
            bound.RemoveLast();
            End(last.Value);
        }
        IsOver = true;
    }

    LinkedListNode<object>? Bind(object ending)
    {
        if (IsDisposed)
            End(ending);
        else if (this != Eternal)
            return bound.AddLast(ending);
        return null;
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
