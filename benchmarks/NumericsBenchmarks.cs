/*
 * Times subtraction, multiplication, conversion from float and comparison of BigDouble, 100,000 of
 * each a round. The operands are captured variables and the results go into captured variables
 * that are read at the end, so the work has a visible result.
 */
using Velmora.Numerics;

namespace Benchmarks;

public sealed class NumericsBenchmarks : IBenchmarks
{
    const int Operations = 100_000;

    public string Area => "Numbers";

    public void Run(Report report)
    {
        BigDouble health = 123_456.7;
        BigDouble damage = 98.5;
        var kept = BigDouble.Zero;

        report.Measure("subtract a hit from a health", "10 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                kept = health - damage;
        });
        report.Measure("multiply two big numbers", "20 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                kept = health * damage;
        });
        report.Measure("make a big number of a float", "20 ns", Operations, () =>
        {
            // The loop counter makes a different float each time, from 0.5 to 99999.5, so the
            // conversion isn't repeated on one value.
            for (var i = 0; i < Operations; i++)
                kept = i + 0.5f;
        });
        var smaller = false;
        report.Measure("compare two big numbers", "3 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                smaller = damage < health;
        });
        GC.KeepAlive(kept);
        GC.KeepAlive(smaller);
    }
}
