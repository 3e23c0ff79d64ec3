/*
 * Times the reading of computed values and the running of reactions after an atom has changed. The
 * four methods build separate graphs of different shapes: one value, a chain, a fan and a set of
 * reactions. Their computed values and reactions hang on one nested lifetime, which ends when Run
 * returns, so that nothing stays tied to the eternal one.
 */
using Engine.Reactive;

namespace Benchmarks;

sealed class ReactiveBenchmarks : IBenchmarks
{
    public string Area => "Reactive";

    public void Run(Report report)
    {
        using var game = Lifetime.Eternal.CreateNested();
        var lifetime = game.Lifetime;
        ReadCached(report, lifetime);
        ReadChain(report, lifetime);
        ReadFan(report, lifetime);
        RunReactions(report, lifetime);
    }

    static void ReadCached(Report report, Lifetime lifetime)
    {
        // Never changed here, so after the first read the function needn't run again.
        var level = new Atom<int>(1);
        var power = new Computed<int>(lifetime, () => level.Value * 10);
        var total = 0;
        report.Measure("read a cached value", "5 ns", 100_000, () =>
        {
            for (var i = 0; i < 100_000; i++)
                total += power.Value;
        });
    }

    static void ReadChain(Report report, Lifetime lifetime)
    {
        var first = new Atom<int>(0);
        var last = new Computed<int>(lifetime, () => first.Value + 1);
        for (var i = 1; i < 10; i++)
        {
            // A variable of its own for each turn. If the function captured last, which is
            // assigned again, each link would end up reading the final one, and that one itself.
            var previous = last;
            last = new Computed<int>(lifetime, () => previous.Value + 1);
        }
        // One operation is one change and one read at the far end. Nine links join the first, so a
        // change to 5 is read as 15.
        report.Measure("change a value and read the end of a chain of 10", "1 us", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
            {
                first.Value++;
                _ = last.Value;
            }
        });
    }

    static void ReadFan(Report report, Lifetime lifetime)
    {
        var level = new Atom<int>(0);
        var fan = new Computed<int>[1000];
        for (var i = 0; i < fan.Length; i++)
            fan[i] = new Computed<int>(lifetime, () => level.Value + 1);
        // An operation is one change with all 1,000 reads, so the printed time isn't for a single
        // read.
        report.Measure("change a value and read 1,000 that depend on it", "60 us", 10, () =>
        {
            for (var i = 0; i < 10; i++)
            {
                level.Value++;
                foreach (var value in fan)
                    _ = value.Value;
            }
        });
    }

    static void RunReactions(Report report, Lifetime lifetime)
    {
        var level = new Atom<int>(0);
        var total = 0;
        for (var i = 0; i < 1000; i++)
            Reaction.Run(lifetime, () => total += level.Value);
        report.Measure("change a value and run 1,000 reactions to it", "100 us", 10, () =>
        {
            for (var i = 0; i < 10; i++)
            {
                level.Value++;
                // Runs the waiting reactions inside the timed action. Without it a round would
                // time little more than the change of the atom.
                ReactionQueue.Flush();
            }
        });
    }
}
