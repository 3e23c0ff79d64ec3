/*
 * Measures a page of widgets inside a navigator: refreshing single items, and pushing and popping
 * the whole page. Each Item takes its level from a shared static atom, and its view reads that
 * atom while rendering, so raising a level and flushing the reaction queue is enough to refresh
 * it.
 */
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;

namespace Benchmarks;

sealed class WidgetBenchmarks : IBenchmarks
{
    const int Items = 40;

    static readonly Atom<float>[] Levels = [.. Enumerable.Range(0, Items).Select(_ => new Atom<float>(0))];

    public string Area => "Widgets";

    public void Run(Report report)
    {
        using var game = Lifetime.Eternal.CreateNested();
        var canvas = new CanvasRoot(new Clock(new SteppedTime()));
        var key = new GlobalKey<NavigatorState>();
        WidgetApp.Run(game.Lifetime, new StateProvider(), canvas.Column.Add(new ViewPanel()), _ => new Navigator(
            key, "heroes", new Dictionary<string, Func<Route>> { ["heroes"] = CreatePage }));
        // Brings the first page up before anything is measured; the measurements rely on a
        // navigator that already has its state.
        Frame(canvas);

        report.Measure("refresh a page of 40 items after one has changed", "10 us", 100, () =>
        {
            for (var i = 0; i < 100; i++)
            {
                // The 100 changes go round the 40 items: the first 20 are raised three times, the
                // others twice.
                Levels[i % Items].Value++;
                ReactionQueue.Flush();
            }
        });
        // Popping what was pushed leaves the navigator as it was for the next call. Both steps get
        // a full frame.
        report.Measure("push and pop a page of 40 items", "5 ms", 1, () =>
        {
            key.CurrentState!.Push(CreatePage());
            Frame(canvas);
            key.CurrentState.Pop();
            Frame(canvas);
        });
    }

    static void Frame(CanvasRoot canvas)
    {
        // Pending changes are applied first, so that the layout sees them.
        ReactionQueue.Flush();
        canvas.Layout(PortraitColumn.Size);
    }

    static Route CreatePage() => new(new RouteSettings("heroes", ModalType.Fullscreen), static (_, _, _) =>
        new ScrollGridFlow(Levels.Select(static level => new Item(level))) { MaxAcross = 5, Gap = 15, LineGap = 15 });

    sealed class Item(Atom<float> level) : Widget
    {
        /// <summary>
        /// Reads the atom at each access instead of keeping a copy, so whoever renders with it
        /// depends on the atom.
        /// </summary>
        float Level => level.Value;

        protected override State CreateState(StateProvider states) => new ItemState();

        sealed class ItemState : ViewState<Item>
        {
            static readonly WidgetViewReference ViewReference = new(nameof(Item), static () => new Element().Add(new ItemView()));

            public override WidgetViewReference View => ViewReference;

            public float Level => Widget.Level;

            protected override WidgetSize CalculateSize() => WidgetSize.Fixed(196, 288);
        }

        sealed class ItemView : View<ItemState>
        {
            protected override void Render() => Element.Rotation = State.Level;
        }
    }
}
