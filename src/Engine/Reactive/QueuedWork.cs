using Engine.Hosting;

namespace Engine.Reactive;

// Code that the frame runs again after something that it read has changed.
abstract class QueuedWork(Lifetime lifetime) : Computation(lifetime)
{
    // Reactions that set each other off settle after a few turns. More than this is an endless loop.
    const int MostTurns = 100;

    int lastFlush;
    int turns;

    internal int Depth { get; } = lifetime.Depth;

    bool IsDue => Freshness is not (Freshness.Fresh or Freshness.Ended);

    internal void TakeTurn(int flush)
    {
        turns = flush == lastFlush ? turns + 1 : 1;
        lastFlush = flush;
        if (turns <= MostTurns)
            RunIfDue();
        else if (IsDue)
        {
            Log.Error($"{this} ran {MostTurns} times in one frame, because what it reads changes each time; it rests until the next change");
            Rest();
        }
    }

    // A failure is logged, and the next change runs the code again.
    internal void RunIfDue()
    {
        if (!IsDue)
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

    private protected override void PassDoubtOn() => ReactionQueue.Add(this);
}
