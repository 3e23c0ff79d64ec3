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

        var screens = new HubScreens(game);
        foreach (var screen in HubScreens.All)
            MeasureScreen(report, game, screens, screen);
    }

    // The lists of items are measured by themselves, also while they scroll.
    static void MeasureScreen(Report report, WholeGame game, HubScreens screens, Type screen)
    {
        const int Visits = 5;
        var slowest = new double[Visits];
        for (var visit = -1; visit < Visits; visit++)
        {
            screens.Open(screen);
            var times = BattleBenchmarks.Measure(game, static () => { }, seconds: 1).Nanoseconds;
            if (visit >= 0)
                slowest[visit] = times[^1];
            if (visit < Visits - 1)
                screens.LeaveAll();
        }
        Array.Sort(slowest);

        var root = App.Current.UserDataService.Root;
        var commands = root.TransactionVersion;
        game.Run(2);
        commands = root.TransactionVersion - commands;
        var (alone, bytes) = BattleBenchmarks.Measure(game, static () => { }, seconds: 2);
        screens.LeaveAll();
        report.Print($"{screen.Name}, slowest frame of a later visit", slowest[Visits / 2], "16 ms", 0);
        report.Print($"  left alone, median, {commands} commands", alone[alone.Length / 2], "0.5 ms", bytes);
    }
}
