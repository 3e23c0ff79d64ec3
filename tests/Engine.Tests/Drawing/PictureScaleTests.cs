using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

/// <summary>Cards with made-up times: so many milliseconds for 1920 x 1080 pixels at their full clock.</summary>
public sealed class PictureScaleTests
{
    static readonly Vector2 FullHd = new(1920, 1080);
    static readonly Vector2 UltraHd = new(3840, 2160);

    [Theory]
    [InlineData(1, false, 2, 0)]
    [InlineData(4, false, 1.25, 0)]
    [InlineData(12, false, 1, 0)]
    [InlineData(20, false, 0.75, 17)]
    [InlineData(1.5, true, 1, 0)] // says 6 ms, because nobody hurries it
    [InlineData(12, true, 1, 1)]
    [InlineData(20, true, 0.75, 17)]
    public void No_picture_is_smaller_than_the_window_unless_its_frames_come_late(float time, bool clockFollowsLoad, float expected, int late)
    {
        var card = new Card(clockFollowsLoad) { Time = time };
        Assert.Equal((expected, late), card.Play());
        for (var scene = 0; scene < 5; scene++)
            Assert.Equal((expected, 0), card.Play());

        var nextStart = new Card(clockFollowsLoad, card.Scale.TooMany) { Time = time };
        Assert.Equal(expected, nextStart.Play().Size);
        Assert.InRange(nextStart.Late, 0, 1);
    }

    [Fact]
    public void A_picture_that_came_late_while_something_else_held_up_the_card_is_tried_again()
    {
        var card = new Card { Time = 20 };
        card.Play();
        card.Time = 12;
        Assert.Equal((0.75f, 0), card.Play());
        for (var scene = 0; scene < 30; scene++)
            card.Play(seconds: 1);
        Assert.Equal((1, 0), card.Play());
    }

    [Fact]
    public void Where_the_desktop_shows_only_every_second_frame_a_smaller_picture_is_no_help()
    {
        var card = new Card { Time = 12, RefreshesInFrame = 2 };
        card.Play();
        Assert.Equal(1, card.Play().Size);
        Assert.Equal(0, card.Scale.TooMany);
    }

    [Fact]
    public void A_window_dense_with_pixels_gets_no_larger_picture_but_a_smaller_one()
    {
        var card = new Card { Time = 1, Window = UltraHd };
        Assert.Equal((1, 0), card.Play());
        card.Time = 10;
        Assert.Equal(0.5f, card.Play().Size);
        card.Window = FullHd;
        Assert.Equal((1, 0), card.Play());
    }

    [Theory]
    [InlineData(1, 2, 2)]
    [InlineData(10, 2, 1.25)]
    [InlineData(20, 2, 0.75)]
    [InlineData(1, 40, 1)] // here the game itself is slow, and nobody knows what the card could do
    public void The_frames_are_judged_where_a_card_never_answers(float time, float work, float expected)
    {
        var card = new Card { Time = time, Work = work, Answers = false };
        card.Play();
        Assert.Equal(expected, card.Play().Size);
    }

    /// <summary>One whose clock follows the load raises it above 95 % and lowers it below 85 %, as a common driver of laptop chips does, and takes the full one at once for a late frame.</summary>
    sealed class Card(bool clockFollowsLoad = false, float tooMany = 0)
    {
        const double Refresh = 1000 / 60.0;
        const double Moment = 0.05;
        const double Rest = 1; // shadows and interface
        const double LeastClock = 0.26;

        readonly (double Time, double Busy)[] loads = new (double, double)[2];
        double clock = clockFollowsLoad ? LeastClock : 1;
        int change;

        public PictureScale Scale { get; } = new(tooMany);

        public float Time { get; set; }

        public float Work { get; init; } = 2;

        public bool Answers { get; init; } = true;

        public int RefreshesInFrame { get; init; } = 1;

        public Vector2 Window { get; set; } = FullHd;

        /// <summary>How many frames of the last scene came late.</summary>
        public int Late { get; private set; }

        /// <summary>Shows a new scene. Tells the picture's size at its end.</summary>
        public (float Size, int Late) Play(float seconds = 5)
        {
            Late = 0;
            Scale.FindAnew();
            for (double now = 0; now < seconds * 1000;)
            {
                Scale.Fit(Window, 60);
                var (picture, frame) = Draw(Time * Scale.Value * Scale.Value * Window.X * Window.Y / (FullHd.X * FullHd.Y));
                if (Answers)
                    Scale.Add((float)picture);
                Scale.AddFrame((float)frame, Work);
                now += frame;
            }
            return (Scale.Value, Late);
        }

        (double Picture, double Frame) Draw(double work)
        {
            var (picture, busy) = (0.0, 0.0);
            for (var left = work + Rest; left > 0; left -= Moment * clock, busy += Moment)
            {
                picture += left > Rest ? Moment : 0;
                Pass(1);
            }
            var frame = Math.Ceiling(Math.Max(busy, Work) / Refresh / RefreshesInFrame) * Refresh * RefreshesInFrame;
            for (var idle = frame - busy; idle > 0; idle -= Moment)
                Pass(0);
            if (frame > Refresh)
            {
                Late++;
                (clock, change) = (1, 0);
            }
            return (picture, frame);
        }

        void Pass(double load)
        {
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
            change = change * way > 0 ? change * 2 : way;
            clock = Math.Clamp(clock + change / 69.0, LeastClock, 1);
        }
    }
}
