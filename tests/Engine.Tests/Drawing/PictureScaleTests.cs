/*
 * Runs PictureScale against a simulated graphics card and checks which picture size it settles on
 * and how many frames come late meanwhile. Card.Play announces a new scene and GoOn then plays
 * frame after frame: Fit picks the size, Draw spends the card's time, Add reports it, Show puts
 * the frame on a refresh, and AddFrame reports the whole frame. Times are in milliseconds, except
 * for the seconds given to Play and GoOn. A Card keeps its clock, queue and scale between calls,
 * so the order of scenes within a test matters.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

/// <summary>Cards with made-up times: so many milliseconds for 1920 x 1080 pixels at their full clock.</summary>
public sealed class PictureScaleTests
{
    static readonly Vector2 FullHd = new(1920, 1080);
    static readonly Vector2 UltraHd = new(3840, 2160);

    /// <summary>
    /// With 1 ms for the rest, 18 ms become 19 and miss the refresh at 16.7 ms. At 0.75 the picture
    /// takes 18 x 0.5625 = 10.1 ms and fits, and even 27 ms shrink to 15.2.
    /// </summary>
    [Theory]
    [InlineData(1, false, 2)]
    [InlineData(4, false, 1.25)]
    [InlineData(14, false, 1)]
    [InlineData(18, false, 0.75)] // one frame in seven comes late
    [InlineData(27, false, 0.75)]
    [InlineData(1.5, true, 1)] // says 6 ms, because nobody hurries it
    [InlineData(14, true, 1)]
    [InlineData(18, true, 0.75)]
    public void No_picture_is_smaller_than_the_window_unless_its_frames_come_late(float time, bool clockFollowsLoad, float expected)
    {
        var card = new Card(clockFollowsLoad) { Time = time };
        Assert.Equal(expected, card.Play());
        Assert.InRange(card.Late, 0, 25);
        for (var scene = 0; scene < 5; scene++)
        {
            Assert.Equal(expected, card.Play());
            Assert.InRange(card.Late, 0, 10);
        }

        // A later start of the game gets TooMany from the earlier one, and so may have only 10
        // late frames in its first scene instead of 25.
        var nextStart = new Card(clockFollowsLoad, card.Scale.TooMany) { Time = time };
        Assert.Equal(expected, nextStart.Play());
        Assert.InRange(nextStart.Late, 0, 10);
    }

    [Fact]
    public void A_card_that_gets_hot_has_a_smaller_picture_before_the_next_scene()
    {
        var card = new Card { Time = 12 };
        card.Play();
        card.Time = 19;
        // GoOn does not call FindAnew, so the size has to drop within the running scene. The
        // second call then counts late frames from zero.
        card.GoOn(seconds: 5);
        card.GoOn(seconds: 5);
        Assert.Equal((0.75f, 0), (card.Scale.Value, card.Late));
    }

    [Fact]
    public void A_card_that_is_too_slow_for_any_picture_keeps_the_smallest()
    {
        // Even at 0.75 this takes 36 x 0.5625 + 1 = 21.3 ms, so each scene has late frames, and
        // the size must neither sink further nor swing back.
        var card = new Card { Time = 36 };
        card.Play();
        for (var scene = 0; scene < 5; scene++)
            Assert.Equal(0.75f, card.Play());
    }

    [Fact]
    public void Frames_that_hang_on_a_busy_machine_are_not_the_cards_fault()
    {
        // A hang adds 30 ms to the game's own work in every fifth frame, while the picture still
        // takes the card only 6 ms.
        var card = new Card { Time = 6, HangsEvery = 5 };
        Assert.Equal(1, card.Play(seconds: 20));
    }

    [Theory]
    [InlineData(540, 960, 1920, 1080, 0)] // then F11
    [InlineData(1920, 1080, 1920, 1080, 27)]
    [InlineData(3840, 2160, 3840, 2160, 37)]
    public void A_picture_that_came_late_while_something_else_held_up_the_card_is_tried_again(int width, int height, int widthThen, int heightThen, int scenes)
    {
        var card = new Card { Time = 2, Window = new(widthThen, heightThen) };
        var usual = card.Play();
        card.Window = new(width, height);
        card.Play();
        // For 12 seconds the card is 30 times slower, as if something else were using it. The last
        // number in a row says how many scenes of one second pass before the usual size must be
        // back.
        card.Time *= 30;
        card.GoOn(seconds: 12);
        card.Time /= 30;
        card.Window = new(widthThen, heightThen);
        for (var scene = 0; scene < scenes; scene++)
            card.Play(seconds: 1);
        Assert.Equal(usual, card.Play());
    }

    [Fact]
    public void Where_the_desktop_shows_only_every_second_frame_a_smaller_picture_is_no_help()
    {
        var card = new Card { Time = 12, RefreshesInFrame = 2 };
        card.Play();
        Assert.Equal(1, card.Play());
        // A frame lasts two refreshes here whatever its size, so the long frames must not be put
        // down to too many pixels.
        Assert.Equal(0, card.Scale.TooMany);
    }

    [Fact]
    public void A_window_dense_with_pixels_gets_no_larger_picture_but_a_smaller_one()
    {
        var card = new Card { Time = 1, Window = UltraHd };
        Assert.Equal(1, card.Play());
        // Four times the pixels of Full HD make this 40 ms at full size. At 0.75 it is still 22.5
        // ms, and only 0.5 brings it down to 10.
        card.Time = 10;
        Assert.Equal(0.5f, card.Play());
        card.Window = FullHd;
        Assert.Equal(1, card.Play());
    }

    [Theory]
    [InlineData(1, 2, 2)]
    [InlineData(10, 2, 1.25)]
    [InlineData(20, 2, 0.75)]
    [InlineData(60, 10, 0.75)]
    [InlineData(1, 40, 1)] // here the game itself is slow, and nobody knows what the card could do
    public void The_frames_are_judged_where_a_card_never_answers(float time, float work, float expected)
    {
        var card = new Card { Time = time, Work = work, Answers = false };
        // Without answers the scale has nothing but the frame times to go by, so its result is
        // checked only after a second scene.
        card.Play();
        Assert.Equal(expected, card.Play());
    }

    /// <summary>Its driver lets the game run two frames ahead, as most do. A clock that follows the load rises above 95 % and falls below 85 %, and a late frame takes the full one at once.</summary>
    sealed class Card(bool clockFollowsLoad = false, float tooMany = 0)
    {
        const int FramesAhead = 2;
        const double Refresh = 1000 / 60.0;
        const double Moment = 0.05;
        const double Rest = 1; // shadows and interface
        const double LeastClock = 0.26;

        readonly Queue<double> ahead = [];
        /// <summary>
        /// Time and busy time gathered so far, the first pair for raising the clock and the second
        /// for lowering it.
        /// </summary>
        readonly (double Time, double Busy)[] loads = new (double, double)[2];
        /// <summary>
        /// The game's own time, which runs ahead of the card and the screen.
        /// </summary>
        double now;
        /// <summary>
        /// The time up to which the card has been simulated, idle or busy.
        /// </summary>
        double drawn;
        /// <summary>
        /// The refresh at which the newest frame appears.
        /// </summary>
        double shown;
        double clock = clockFollowsLoad ? LeastClock : 1;
        int change;
        int frames;

        public PictureScale Scale { get; } = new(tooMany);

        public float Time { get; set; }

        public float Work { get; init; } = 2;

        /// <summary>Every how many frames something else takes the processor for a moment.</summary>
        public int HangsEvery { get; init; } = int.MaxValue;

        public bool Answers { get; init; } = true;

        public int RefreshesInFrame { get; init; } = 1;

        public Vector2 Window { get; set; } = FullHd;

        /// <summary>How many frames came late the last time.</summary>
        public int Late { get; private set; }

        /// <summary>Shows a new scene. Tells the picture's size at its end.</summary>
        public float Play(float seconds = 5)
        {
            Scale.FindAnew();
            return GoOn(seconds);
        }

        public float GoOn(float seconds)
        {
            Late = 0;
            for (var end = now + seconds * 1000; now < end;)
            {
                Scale.Fit(Window, 60);
                var begun = now;
                now += Work + (++frames % HangsEvery == 0 ? 30 : 0);
                // The time grows with the number of pixels, that is with the square of the scale:
                // 4 ms at 1.25 become 6.25.
                var picture = Draw(Time * Scale.Value * Scale.Value * Window.X * Window.Y / (FullHd.X * FullHd.Y));
                if (Answers)
                    Scale.Add((float)picture);
                Show();
                Scale.AddFrame((float)(now - begun), Work);
            }
            return Scale.Value;
        }

        double Draw(double work)
        {
            // The card idles until the game hands over the frame. These moments count as no load,
            // which lets the clock sink.
            for (; drawn < now; drawn += Moment)
                Pass(0);
            var picture = 0.0;
            // A slower clock gets less done in each moment, so the same work takes longer: 1.5 ms
            // at 0.26 are reported as about 5.8. The picture comes first, and the last part, Rest,
            // is not counted in the result.
            for (var left = work + Rest; left > 0; left -= Moment * clock, drawn += Moment)
            {
                picture += left > Rest ? Moment : 0;
                Pass(1);
            }
            return picture;
        }

        void Show()
        {
            // A frame appears at the first refresh after it is drawn, but at least
            // RefreshesInFrame after the one before. Drawn at 40 ms it waits for the third
            // refresh, at 50. Rounding keeps small floating-point errors from shifting the count.
            var next = Math.Max(Math.Ceiling(drawn / Refresh), Math.Round(shown / Refresh) + RefreshesInFrame) * Refresh;
            if (next > shown + Refresh * 1.5)
            {
                Late++;
                (clock, change) = (1, 0);
            }
            ahead.Enqueue(shown = next);
            // With more than two frames waiting, the game stands still until the oldest is on the
            // screen.
            if (ahead.Count > FramesAhead)
                now = Math.Max(now, ahead.Dequeue());
        }

        void Pass(double load)
        {
            // Rising is decided over 10 ms and falling over 32, so the clock goes up sooner than
            // it comes down.
            Follow(ref loads[0], load, 10, static part => part > 0.95, 1);
            Follow(ref loads[1], load, 32, static part => part < 0.85, -1);
        }

        // Each further step the same way is twice as large.
        void Follow(ref (double Time, double Busy) sum, double load, double time, Func<double, bool> isTime, int way)
        {
            sum = (sum.Time + Moment, sum.Busy + Moment * load);
            if (sum.Time < time)
                return;
            var part = sum.Busy / sum.Time;
            sum = default;
            if (!clockFollowsLoad || !isTime(part))
                return;
            // A turn the other way starts again at one step. Three rises from 0.26 add 1, 2 and 4
            // parts of 69, which makes about 0.36.
            change = change * way > 0 ? change * 2 : way;
            clock = Math.Clamp(clock + change / 69.0, LeastClock, 1);
        }
    }
}
