using System.Diagnostics;
using Engine.ViewBinding;
using Game.Domain.Definitions;
using Game.Players;
using Velmora;
using Velmora.UserStats;

namespace Benchmarks;

/// <summary>Whole frames of the real game without a window: world, flows and interface together.</summary>
sealed class BattleBenchmarks : IBenchmarks
{
    const int FramesPerSecond = 60;

    // One of each kind of battle, and all bosses. Whatever comes up for the first time is in their slowest frames.
    static readonly string[] Missions =
    [
        "Mission_1_5", "Mission_1_4", "Mission_1_7", "EndlessTowerUnitTypes1",
        "Special_Order_Helicopter", "Special_Order_Tax_Collector", "Special_Order_Mirage", "Special_Order_Golden_Helicopter",
    ];

    public string Area => "Battle";

    public void Run(Report report)
    {
        MeasureFullFight(report);
        foreach (var mission in Missions)
            MeasureMission(report, mission);
    }

    static void MeasureFullFight(Report report)
    {
        using var game = new WholeGame();
        var fight = new FullFight(game);

        // Pools fill up, and the runtime compiles well what runs often.
        Measure(game, fight.Act, seconds: 170);
        // Each full minute of play is reported, and a few seconds later its frame rate. A report is a new object, so the reports are measured by themselves.
        var minutes = game.Get<UdUserStatsRepo>().PlaytimeMinutes;
        var minute = minutes.Value;
        game.RunUntil(() => minutes.Value > minute, seconds: 60, fight.Act);
        Measure(game, fight.Act, seconds: 6);
        var root = App.Current.UserDataService.Root;
        var (commands, updates) = (root.TransactionVersion, game.Boot.UpdateCount);
        const int Seconds = 53;
        var (times, bytes) = Measure(game, fight.Act, Seconds);

        report.Print("5 heroes, 30 enemies, 200 projectiles: median frame", times[times.Length / 2], "", bytes);
        report.Print("the same, 99th percentile", times[times.Length * 99 / 100], "2 ms", bytes);
        report.Count("commands a second", (root.TransactionVersion - commands) / (double)Seconds);
        report.Count("update flows a second", (game.Boot.UpdateCount - updates) / (double)Seconds);
        report.Count("bytes of the reports of a minute", Measure(game, fight.Act, seconds: 8).Bytes * 8 * FramesPerSecond);
        report.Count("errors", game.Errors.Count);
    }

    // The code is warm by now, but these games' pools and screens are as new as a player finds them.
    static void MeasureMission(Report report, string mission)
    {
        using var game = new WholeGame(preset: "middle");
        // A player's game loads its views while the first menus stand.
        foreach (var address in ViewAsset.AddressesIn(game.Host.Assets))
            game.Host.Assets.Load<ViewAsset>(address);
        game.EnterMission(mission);
        var (times, bytes) = Measure(game, PlayerOf(game), seconds: 40);
        report.Print($"{mission}, 99th percentile", times[times.Length * 99 / 100], "2 ms", bytes);
        report.Print("the same, slowest frame", times[^1], "8 ms", bytes);
    }

    static Action PlayerOf(WholeGame game)
    {
        if (game.Scene != SceneType.StealthPuzzle)
            return new Bot(game).Act;
        var sniper = new Sniper(game);
        game.Tap("scope");
        return () =>
        {
            if (!sniper.IsOver)
                sniper.Act();
        };
    }

    /// <summary>The times of all frames, sorted, and the bytes that one allocates. The player's own work does not count.</summary>
    public static (double[] Nanoseconds, double Bytes) Measure(WholeGame game, Action play, int seconds)
    {
        var times = new double[seconds * FramesPerSecond];
        var bytes = 0L;
        for (var frame = 0; frame < times.Length; frame++)
        {
            play();
            var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            game.Host.Frame();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Array.Sort(times);
        return (times, bytes / (double)times.Length);
    }
}
