/*
 * Times the layout, pointer handling and updates of a page of cards. BuildPage makes the page and
 * hands out one small element of its last card, which Run moves to give the layout a reason to
 * work. Pages share the object's clock, whose time is stepped only in the update case.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Hosting;

namespace Benchmarks;

sealed class ElementBenchmarks : IBenchmarks
{
    const int Rounds = 100;

    readonly SteppedTime time = new();
    readonly Clock clock;

    public ElementBenchmarks() => clock = new Clock(time);

    public string Area => "Elements";

    public void Run(Report report)
    {
        var canvas = BuildPage(out var name);
        // Laid out once beforehand, so that the cases on this page do not pay for its first
        // layout.
        canvas.Layout(PortraitColumn.Size);

        report.Measure("make 2,000 elements and lay them out", "1 ms", 1, () => BuildPage(out _).Layout(PortraitColumn.Size));
        report.Measure("lay out when one element has moved", "20 us", Rounds, () =>
        {
            for (var i = 0; i < Rounds; i++)
            {
                // i % 7 differs from round to round, also from the last of a call (99 % 7 = 1) to
                // the first of the next (0).
                name.Position = new Vector2(i % 7, 0);
                canvas.Layout(PortraitColumn.Size);
            }
        });
        report.Measure("lay out when nothing has changed", "0.1 us", Rounds, () =>
        {
            for (var i = 0; i < Rounds; i++)
                canvas.Layout(PortraitColumn.Size);
        });
        report.Measure("find what the mouse is over", "20 us", Rounds, () =>
        {
            // The pointer swings between x = 540 and 541, so each event is a real move.
            for (var i = 0; i < Rounds; i++)
                canvas.Handle(new PointerEvent(PointerAction.Move, new Vector2(540 + i % 2, 960)));
        });
        report.Measure("update 200 buttons and a playing sequence", "5 us", Rounds, () =>
        {
            for (var i = 0; i < Rounds; i++)
            {
                // The order matters: the time steps, the clock takes it over, and the canvas then
                // updates by that clock.
                time.Step();
                clock.Advance();
                canvas.Update();
            }
        });
    }

    // A list of 200 cards with ten elements each.
    CanvasRoot BuildPage(out Element name)
    {
        var canvas = new CanvasRoot(clock);
        var grid = canvas.Column.Add(new Scroll()).Add(new Grid { Columns = 5, Gap = 15, Height = Extent.Content });
        // The out parameter must be assigned even if the loop did not run. The loop then replaces
        // it, and the last card's element remains.
        name = grid;
        for (var i = 0; i < 200; i++)
        {
            var card = grid.Add(new Element { Width = 196, Height = 288 });
            card.Add(new Button());
            // With the button, these two, the next element, the row and its five stars, a card has
            // its ten.
            name = card.Add(new Element { Height = 54, Anchor = new Vector2(0.5f, 0), Pivot = new Vector2(0.5f, 0) }).Add(new Element { Width = 100, Height = 30 });
            card.Add(new Element { Width = 180, Height = 200 });
            var stars = card.Add(new Row { Height = 33, Gap = -4, Align = Alignment.Centre });
            for (var star = 0; star < 5; star++)
                stars.Add(new Element { Width = 33, Height = 33 });
        }
        // A billion seconds are over 31 years, so the sequence is still playing in every measured
        // round.
        name.Add(new AnimationSequence { Steps = { new TweenStep { Alpha = new FromTo(0, 1), Scale = new FromTo(0, 1), Seconds = 1e9f } } }).Play();
        return canvas;
    }
}
