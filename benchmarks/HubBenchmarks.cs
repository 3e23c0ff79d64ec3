using Game.Tests;
using Velmora;

namespace Benchmarks;

/// The hub of a late game, without a window.
sealed class HubBenchmarks : IBenchmarks
{
    public string Area => "Hub";

    public void Run(Report report)
    {
        using var game = new WholeGame(preset: "late");
        game.Run(5);
        var saves = game.Get<IUserDataService>();
        report.Measure("save of all heroes and 500 items", "10 ms", 1, saves.SaveUserData);

        var (times, bytes) = BattleBenchmarks.Measure(game, static () => { }, seconds: 30);
        report.Print("a frame left alone, 99th percentile", times[times.Length * 99 / 100], "0.5 ms", bytes);
    }
}
