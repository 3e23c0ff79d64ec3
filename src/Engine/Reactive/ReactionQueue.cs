using System.Diagnostics.CodeAnalysis;

namespace Engine.Reactive;

/// <summary>The reactions that wait for their turn in the frame.</summary>
public static class ReactionQueue
{
    // An outer lifetime goes first, because its work may end the inner ones.
    static readonly List<Queue<QueuedWork>> ByDepth = [];
    static int shallowest;
    static int flushes;

    /// <summary>Whether nothing waits.</summary>
    public static bool IsEmpty => !ByDepth.Exists(static queue => queue.Count > 0);

    /// <summary>Runs reactions until none waits, those of outer lifetimes first. One that comes back without end is reported and rests until the next change.</summary>
    public static void Flush()
    {
        flushes++;
        while (TryTake(out var work))
            work.TakeTurn(flushes);
    }

    /// <summary>Forgets everything that waits, when a game has ended.</summary>
    public static void Clear() => ByDepth.Clear();

    internal static void Add(QueuedWork work)
    {
        while (ByDepth.Count <= work.Depth)
            ByDepth.Add(new Queue<QueuedWork>());
        ByDepth[work.Depth].Enqueue(work);
        shallowest = Math.Min(shallowest, work.Depth);
    }

    static bool TryTake([NotNullWhen(true)] out QueuedWork? work)
    {
        for (; shallowest < ByDepth.Count; shallowest++)
            if (ByDepth[shallowest].TryDequeue(out work))
                return true;
        work = null;
        return false;
    }
}
