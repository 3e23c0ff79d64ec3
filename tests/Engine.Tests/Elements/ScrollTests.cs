using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

public sealed class ScrollTests
{
    readonly PlayedCanvas canvas = new();
    readonly List<string> seen = [];
    readonly Scroll scroll;

    // A window of 400 units on ten cards of 100.
    public ScrollTests()
    {
        scroll = canvas.Root.Add(new Scroll { Width = 400, Height = 400, Anchor = Vector2.Zero, Pivot = Vector2.Zero });
        for (var i = 0; i < 10; i++)
            scroll.Add(new Element { Height = 100 }).Add(new Toucher(seen, $"card {i}"));
        canvas.Frame();
    }

    [Fact]
    public void A_tap_that_trembles_is_for_the_card_and_a_drag_for_the_list()
    {
        canvas.Press(200, 350);
        canvas.Move(200, 370);
        canvas.Release(200, 370);
        Assert.Contains("card 0 click", seen);
        Assert.Equal(0, scroll.Offset);

        seen.Clear();
        canvas.Press(200, 50);
        canvas.Move(200, 80);
        canvas.Move(200, 180);
        Assert.Equal(["card 3 enter", "card 3 down", "card 3 exit"], seen);
        Assert.Equal(106, scroll.Offset); // all but the first 24

        canvas.Release(200, 180);
        Assert.Equal(3, seen.Count);
    }

    // Many mice and touchpads tell their place less often than a fast screen shows it.
    [Theory]
    [InlineData(60, 60)]
    [InlineData(144, 144)]
    [InlineData(240, 240)]
    [InlineData(144, 60)]
    [InlineData(240, 60)]
    [InlineData(240, 120)]
    public void A_flung_list_goes_equally_far_at_any_frame_rate(int framesPerSecond, int reportsPerSecond)
    {
        const float speed = 1000, seconds = 0.1f;
        canvas.FramesPerSecond = framesPerSecond;
        canvas.Press(200, 50);
        for (var (frame, reports) = (1, 0); frame <= seconds * framesPerSecond; frame++, canvas.Frame())
            if (frame * reportsPerSecond / framesPerSecond > reports)
                canvas.Move(200, 50 + speed * ++reports / reportsPerSecond);
        canvas.Release(200, 50 + speed * seconds);
        canvas.Wait(3);
        Assert.InRange(scroll.Offset, 360, 420);
    }

    // A finger lets go while it moves, and somewhere between two frames.
    [Theory]
    [InlineData(7)]
    [InlineData(10)]
    [InlineData(15)]
    [InlineData(20)]
    [InlineData(30)]
    public void However_short_a_flick_is_the_list_glides_at_least_half_as_far_on_a_slow_machine(int framesPerSecond)
    {
        const int flicks = 300;
        scroll.Add(new Element { Height = 100000 });
        var (random, tooShort) = (new Random(1), 0);
        for (var i = 0; i < flicks; i++)
        {
            var (seconds, speed) = (float.Lerp(0.05f, 0.3f, random.NextSingle()), float.Lerp(600, 3000, random.NextSingle()));
            var part = float.Lerp(0.45f, 0.85f, random.NextSingle()); // the hand goes on after it has let go
            var expected = new[] { 0.1f, 0.5f, 0.9f }.Average(phase => Glide(60, phase));
            if (Glide(framesPerSecond, random.NextSingle()) < expected / 2)
                tooShort++;

            float Glide(int framesPerSecond, float phase)
            {
                canvas.FramesPerSecond = framesPerSecond;
                return Flick(phase / framesPerSecond, seconds, time => speed * seconds / part * Ease(MathF.Min(time * part / seconds, 1)));
            }
        }
        Assert.InRange(tooShort, 0, flicks / 100);

        static float Ease(float part) => part * part * (3 - 2 * part);
    }

    [Fact]
    public void A_list_glides_on_in_real_time_until_a_finger_stops_it_and_that_clicks_nothing()
    {
        canvas.Clock.IsPaused = true;
        canvas.Drag(new Vector2(200, 50), new Vector2(200, 200), 6);
        var letGo = scroll.Offset;
        canvas.Wait(0.1f);
        Assert.InRange(scroll.Offset, letGo + 50, letGo + 200);

        seen.Clear();
        canvas.Press(200, 200);
        var stopped = scroll.Offset;
        canvas.Wait(0.5f);
        canvas.Release(200, 200);
        canvas.Wait(0.5f);
        Assert.Equal(stopped, scroll.Offset);
        Assert.Empty(seen);
    }

    [Theory]
    [InlineData(-300, 0)]
    [InlineData(900, 600)]
    public void Pulled_beyond_an_end_it_follows_less_and_springs_back(float way, float end)
    {
        scroll.Offset = end;
        canvas.Frame();
        canvas.Press(200, 200);
        canvas.Move(200, 200 + MathF.CopySign(30, way));
        canvas.Move(200, 200 + way);
        Assert.InRange(MathF.Abs(scroll.Offset - end), 50, 300);

        canvas.Wait(0.2f);
        canvas.Release(200, 200 + way);
        canvas.Wait(1);
        Assert.Equal(end, scroll.Offset);
    }

    [Fact]
    public void A_list_that_fits_stays_where_it_is()
    {
        for (var i = 4; i < 10; i++)
            scroll.Children[i].IsShown = false;
        canvas.Frame();

        canvas.Drag(new Vector2(200, 50), new Vector2(200, 90), 6);
        canvas.Turn(200, 200, -3);
        canvas.Wait(0.5f);

        Assert.Equal((0, 0, 1), (scroll.Offset, scroll.Progress, scroll.ViewShare));
        Assert.Contains("card 3 click", seen);
    }

    [Fact]
    public void It_keeps_its_place_while_that_is_still_there()
    {
        scroll.Offset = 500;
        scroll.Add(new Element { Height = 200 });
        canvas.Window = new Vector2(2160, 3840);
        canvas.Frame();
        Assert.Equal((500, 0.625f, 1 / 3f), (scroll.Offset, scroll.Progress, scroll.ViewShare));

        for (var i = 0; i < 5; i++)
            scroll.Children[^1].Destroy();
        canvas.Frame();
        Assert.Equal(200, scroll.Offset);
    }

    [Fact]
    public void It_can_go_to_something_that_was_only_just_added()
    {
        scroll.ScrollTo(scroll.Children[5]);
        canvas.Frame();
        Assert.Equal(350, scroll.Offset);

        scroll.ScrollTo(scroll.Add(new Element { Height = 300 }).Add(Box.Sized(10, 10)));
        canvas.Frame();
        Assert.Equal(900, scroll.Offset);
    }

    [Fact]
    public void A_wheel_turns_the_list_to_its_end_and_not_beyond()
    {
        canvas.Turn(200, 200, -1);
        canvas.Wait(2);
        Assert.InRange(scroll.Offset, 150, 170);

        canvas.Turn(200, 200, -10);
        canvas.Wait(2);
        Assert.InRange(scroll.Offset, 595, 600);
    }

    [Theory]
    [InlineData(0, 100, true)]
    [InlineData(-100, 10, false)]
    public void Of_two_scrolls_the_one_moves_that_lies_in_the_finger_s_way(float x, float y, bool isOuter)
    {
        var strip = scroll.Add(new Scroll { IsHorizontal = true, Height = 100 }, index: 0);
        for (var i = 0; i < 10; i++)
            strip.Add(new Element { Width = 100 });
        canvas.Frame();

        canvas.Press(200, 350);
        canvas.Move(200 + x, 350 + y);
        canvas.Move(200 + x * 2, 350 + y * 2);

        Assert.Equal(isOuter, scroll.Offset > 0);
        Assert.Equal(!isOuter, strip.Offset > 0);
    }

    [Fact]
    public void A_slider_in_a_list_keeps_the_finger()
    {
        scroll.Children[0].Add(new Element()).Add(new Toucher(seen, "slider", keepsDrags: true));
        canvas.Frame();

        canvas.Drag(new Vector2(200, 390), new Vector2(200, 310), 2);

        Assert.Equal(0, scroll.Offset);
        Assert.Equal(["slider enter", "slider down", "slider drag", "slider drag", "slider up", "slider click", "slider exit"], seen);
    }

    // How far the list glides after a finger that came so many seconds after a frame had begun.
    float Flick(float late, float seconds, Func<float, float> place)
    {
        scroll.Offset = 0;
        canvas.Frame();
        for (var (begin, end) = (-late, 1f / canvas.FramesPerSecond - late); ; (begin, end) = (end, end + 1f / canvas.FramesPerSecond))
        {
            var letGo = 0f;
            canvas.Frame(() =>
            {
                if (begin <= 0)
                    canvas.Press(200, place(0));
                canvas.Move(200, place(MathF.Min(end, seconds)));
                if (end >= seconds)
                    canvas.Release(200, place(seconds));
                letGo = scroll.Offset;
            });
            if (end < seconds)
                continue;
            canvas.Wait(3);
            return scroll.Offset - letGo;
        }
    }
}
