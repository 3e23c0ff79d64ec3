/*
 * Times a save, then the hub's tabs at rest, then its screens while they open and while they are
 * left alone. One game with the late preset serves them all, so the order matters: tabs are
 * unlocked before the flows switch to them, and figures are made before the screens open.
 * MeasureScreen finds the slowest frame of several visits and hands the open screen to
 * MeasureAlone, which prints a median frame and how many commands ran meanwhile.
 */
using Game.Domain.MainTabs;
using Game.Players;
using Game.UI.Flows.Hub;
using Velmora;
using static Game.Domain.CoreConstants;

namespace Benchmarks;

/// <summary>The hub of a late game, without a window.</summary>
sealed class HubBenchmarks : IBenchmarks
{
    public string Area => "Hub";

    public void Run(Report report)
    {
        using var game = new WholeGame(preset: "late");
        game.Run(5);
        var saves = game.Get<IUserDataService>();
        report.Measure("save of all heroes and 500 items", "10 ms", 1, saves.SaveUserData);

        foreach (var tab in game.Get<MainTabsModel>().AllValues.Where(static tab => tab.ShowUnlock))
            game.Execute(new UnlockMainTabCommand(tab.Key));
        string[] tabs = [MainTabs.MAP, MainTabs.HEROES, MainTabs.RADIO, MainTabs.MISSIONS, SecondaryTabs.SPECIAL_ORDERS, SecondaryTabs.ENDLESS_TOWER, MainTabs.LOCKED];
        foreach (var tab in tabs)
        {
            game.World.InitiateFlow(new SwitchTabFlow(tab));
            game.Run(2);
            MeasureAlone(report, game, $"tab {tab}");
        }

        var screens = new HubScreens(game);
        screens.MakeFigures();
        foreach (var screen in HubScreens.All)
            MeasureScreen(report, game, screens, screen);
    }

    // The lists of items are measured by themselves, also while they scroll.
    static void MeasureScreen(Report report, WholeGame game, HubScreens screens, Type screen)
    {
        const int Visits = 5;
        var slowest = new double[Visits];
        // Visit -1 is played like the others but not recorded, so the costs of a first opening
        // stay out of the figure.
        for (var visit = -1; visit < Visits; visit++)
        {
            screens.Open(screen);
            var times = BattleBenchmarks.Measure(game, static () => { }, seconds: 1).Nanoseconds;
            // The last time is taken as the slowest, which relies on Measure giving the times in
            // ascending order.
            if (visit >= 0)
                slowest[visit] = times[^1];
            // The last visit leaves the screen open, because MeasureAlone below needs it.
            if (visit < Visits - 1)
                screens.LeaveAll();
        }
        Array.Sort(slowest);

        // Index 2 of five sorted values, so two disturbed visits can't move the result.
        report.Print($"{screen.Name}, slowest frame of a later visit", slowest[Visits / 2], "16 ms", 0);
        game.Run(2);
        MeasureAlone(report, game, " ");
        screens.LeaveAll();
    }

    // Some commands run all the same: each minute of play is reported, and offers come and go.
    static void MeasureAlone(Report report, WholeGame game, string place)
    {
        var root = App.Current.UserDataService.Root;
        // Read before the frames run; the difference afterwards is the count in the printed line.
        // If the version goes from 40 to 43, it says 3 commands.
        var commands = root.TransactionVersion;
        var (times, bytes) = BattleBenchmarks.Measure(game, static () => { }, seconds: 5);
        report.Print($"{place} left alone, median, {root.TransactionVersion - commands} commands", times[times.Length / 2], "0.5 ms", bytes);
    }
}
