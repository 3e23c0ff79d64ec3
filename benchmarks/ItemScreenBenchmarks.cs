/*
 * Times three item lists while they open, scroll and rest, and then the marking of one item.
 * MeasureList opens and closes its list for the first figure, then opens it once more and keeps it
 * open for the other two. Figures for slowest frames go through MedianOfVisits, which repeats a
 * visit and drops the first. Each list is closed with Back before the next begins, since they
 * share one game.
 */
using System.Numerics;
using Engine.Hosting;
using Game.Players;
using Game.UI.Flows.Items;
using Velmora;

namespace Benchmarks;

/// <summary>The screens that list 500 items, without a window. A player has seen each of them before.</summary>
sealed class ItemScreenBenchmarks : IBenchmarks
{
    const int Visits = 7;

    // Where a card is in both lists.
    static readonly Vector2 Card = new(540, 1500);

    public string Area => "Items";

    public void Run(Report report)
    {
        using var game = new WholeGame(preset: "late");
        game.Run(2);
        MeasureList(report, game, "the inventory", new OpenInventoryMenuFlow());
        MeasureList(report, game, "what can be taken apart", new OpenEquipmentDismantleMenuFlow());
        MeasureList(report, game, "what fits a slot", new OpenComparableItemsListMenuFlow("Slot_Head"));

        // The menu is opened once, outside the visits, so that only the press and release are
        // timed and not the opening.
        game.World.InitiateFlow(new OpenEquipmentDismantleMenuFlow());
        game.Run(1);
        report.Print("mark one of 500 items, slowest frame", MedianOfVisits(() =>
        {
            game.Point(PointerAction.Press, Card);
            // The release is put into the input just before the frames are timed, so the answer to
            // it falls among them.
            game.Host.Input.Add(new PointerEvent(PointerAction.Release, Card));
            return SlowestFrame(game);
        }), "16 ms", 0);
    }

    static void MeasureList<TFlow>(Report report, WholeGame game, string name, TFlow flow) where TFlow : struct, IFlow
    {
        report.Print($"open {name}, slowest frame", MedianOfVisits(() =>
        {
            game.World.InitiateFlow(flow);
            var slowest = SlowestFrame(game);
            // The list is closed again, so the next visit has to open it anew.
            game.Back();
            game.Run(1);
            return slowest;
        }), "16 ms", 0);

        game.World.InitiateFlow(flow);
        game.Run(1);
        var lines = 1;
        report.Print($"scroll {name}, slowest frame", MedianOfVisits(() =>
        {
            // Turns the direction on each visit: -1 first, then 1. The list thus goes back over
            // the same lines and doesn't stay stuck at one end.
            lines = -lines;
            return SlowestFrame(game, () => game.Host.Input.Add(new PointerEvent(PointerAction.Scroll, Card, lines)));
        }), "16 ms", 0);
        game.Run(1);
        var (times, bytes) = BattleBenchmarks.Measure(game, static () => { }, seconds: 5);
        // With 300 times this is index 297, so the few slowest frames are left out.
        report.Print($"leave {name} alone, 99th percentile", times[times.Length * 99 / 100], "0.5 ms", bytes);
        game.Back();
        game.Run(1);
    }

    // Other programs on the machine, and the garbage collector, disturb some of the visits.
    static double MedianOfVisits(Func<double> visit)
    {
        // This visit isn't counted, as it may still load or compile what later ones reuse.
        visit();
        double[] times = [.. Enumerable.Range(0, Visits).Select(_ => visit()).Order()];
        // Index 3 of seven sorted values: up to three slow visits leave it on an undisturbed one.
        return times[Visits / 2];
    }

    static double SlowestFrame(WholeGame game, Action? play = null) => BattleBenchmarks.Measure(game, play ?? (static () => { }), seconds: 1).Nanoseconds[^1];
}
