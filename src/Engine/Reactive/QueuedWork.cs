using Engine.Hosting;

namespace Engine.Reactive;

/// Code that the frame runs again after something that it read has changed.
abstract class QueuedWork(Lifetime lifetime) : Computation(lifetime)
{
    int lastFlush;
    int turns;

    /// Work of an outer lifetime goes first: it may end the inner ones.
    internal int Depth { get; } = lifetime.Depth;

    /// Runs the code if that is due. A failure is logged, and the next change runs it again.
    internal void RunIfDue()
    {
        if (Freshness is Freshness.Fresh or Freshness.Ended)
            return;
        try
        {
            Refresh();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{this} failed");
        }
    }

    /// Counts how often the work had its turn since a flush began.
    internal int CountTurn(int flush)
    {
        turns = flush == lastFlush ? turns + 1 : 1;
        lastFlush = flush;
        return turns;
    }

    private protected override void PassDoubtOn() => ReactionQueue.Add(this);
}
