using System.Diagnostics;
using System.Globalization;

namespace Benchmarks;

/// <summary>Measures and prints one line a figure: time of one operation, bytes allocated by it, and the aim.</summary>
public sealed class Report
{
    const int Rounds = 30;

    // The runtime takes about this long to notice what runs often and to compile it well.
    const int WarmUpMilliseconds = 1000;

    /// <summary>Runs an action that does the named thing "operations" times; prints the median of many rounds.</summary>
    public void Measure(string name, string aim, int operations, Action action)
    {
        var warmUp = Stopwatch.StartNew();
        while (warmUp.ElapsedMilliseconds < WarmUpMilliseconds)
            action();

        var times = new double[Rounds];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[round] = Stopwatch.GetElapsedTime(start).TotalNanoseconds / operations;
        }
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)(Rounds * (long)operations);
        Array.Sort(times);
        Print(name, times[Rounds / 2], aim, bytes);
    }

    /// <summary>Prints a figure that was measured in another way.</summary>
    public void Print(string name, double nanoseconds, string aim, double bytes) =>
        Console.WriteLine($"  {name,-58} {Time(nanoseconds),10}   aim {aim,-8} {bytes.ToString("0.##", CultureInfo.InvariantCulture),8} B");

    public void Count(string name, double count) => Console.WriteLine($"  {name,-58} {count,7:0}");

    static string Time(double nanoseconds) => nanoseconds switch
    {
        < 1e3 => $"{nanoseconds:0.0} ns",
        < 1e6 => $"{nanoseconds / 1e3:0.0} us",
        _ => $"{nanoseconds / 1e6:0.00} ms",
    };
}
