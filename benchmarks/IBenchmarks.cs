namespace Benchmarks;

/// <summary>A group of measurements. Every class that implements this is found and run.</summary>
public interface IBenchmarks
{
    string Area { get; }

    void Run(Report report);
}
