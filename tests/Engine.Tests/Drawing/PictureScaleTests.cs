using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

/// <summary>Cards with made-up times: so many milliseconds for 1920 x 1080 pixels.</summary>
public sealed class PictureScaleTests
{
    static readonly Vector2 FullHd = new(1920, 1080);
    static readonly Vector2 UltraHd = new(3840, 2160);

    [Theory]
    [InlineData(0.5, 60, 2)]
    [InlineData(1.5, 60, 2)]
    [InlineData(1.5, 144, 1.25)]
    [InlineData(5, 60, 1)]
    [InlineData(14.5, 60, 0.75)]
    [InlineData(100, 60, 0.75)]
    public void The_picture_is_as_large_as_the_card_can_fill_in_half_of_a_refresh(float time, float refreshRate, float expected)
    {
        var card = new Card { Time = time, RefreshRate = refreshRate };
        var sizes = card.Play(seconds: 2);
        Assert.Equal(0.75f, sizes[0]); // so that no card begins with a stutter
        Assert.Equal(expected, sizes[^1]);
        Assert.Equal(expected, card.Play(seconds: 60).Single());
    }

    [Fact]
    public void Only_a_card_that_stays_slow_gets_a_smaller_picture_before_something_new_is_shown()
    {
        var card = new Card { Time = 1 };
        card.Play(seconds: 2);
        card.Time = 9;
        Assert.Equal([2], card.Play(seconds: 0.5f));
        card.Time = 1;
        Assert.Equal([2], card.Play(seconds: 5));

        card.Time = 4;
        Assert.Equal([2, 1.5f], card.Play(seconds: 5));
        card.Time = 1;
        Assert.Equal([1.5f], card.Play(seconds: 60));
        card.Scale.FindAnew();
        Assert.Equal([1.5f, 2], card.Play(seconds: 2));
    }

    [Fact]
    public void Another_window_begins_with_what_the_card_can_do_there()
    {
        var card = new Card { Time = 2 };
        card.Play(seconds: 2);
        Assert.Equal(1.75f, card.Scale.Value);
        card.Window = UltraHd;
        Assert.Equal([1], card.Play(seconds: 2)); // no picture is larger than this window
        card.Time = 20;
        Assert.Equal(0.5f, card.Play(seconds: 5).Last());

        Assert.Equal([1.75f], new Card(speed: FullHd.X * FullHd.Y / 2.2f) { Time = 2.2f }.Play(seconds: 2));
    }

    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(10, 0, 1.25)]
    [InlineData(60, 0, 0.75)]
    [InlineData(1, 40, 0.75)] // here the game itself is slow, and nobody knows what the card could do
    public void The_frames_are_judged_where_a_card_never_answers(float time, float work, float expected)
    {
        var card = new Card { Time = time, Work = work, Answers = false };
        card.Play(seconds: 4);
        Assert.Equal([expected], card.Play(seconds: 60));
    }

    sealed class Card(float speed = 0)
    {
        public PictureScale Scale { get; } = new(speed);

        public float Time { get; set; }

        public float Work { get; init; } = 2;

        public bool Answers { get; init; } = true;

        public float RefreshRate { get; init; } = 60;

        public Vector2 Window { get; set; } = FullHd;

        /// <summary>The sizes that the picture had meanwhile, one after the other.</summary>
        public List<float> Play(float seconds)
        {
            var sizes = new List<float>();
            for (var left = seconds * 1000; left > 0;)
            {
                Scale.Fit(Window, RefreshRate);
                if (sizes.Count == 0 || sizes[^1] != Scale.Value)
                    sizes.Add(Scale.Value);
                var time = 0.1f + Time * Scale.Value * Scale.Value * Window.X * Window.Y / (FullHd.X * FullHd.Y);
                if (Answers)
                    Scale.Add(time);
                var refresh = 1000 / RefreshRate;
                var frame = MathF.Max(1, MathF.Ceiling(MathF.Max(time, Work) / refresh)) * refresh;
                Scale.AddFrame(frame, Work);
                left -= frame;
            }
            return sizes;
        }
    }
}
