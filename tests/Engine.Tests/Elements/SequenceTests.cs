using Engine.Canvas;
using Engine.Canvas.Sequences;

namespace Engine.Tests.Elements;

public sealed class SequenceTests
{
    readonly PlayedCanvas canvas = new();
    readonly List<string> seen = [];
    readonly Element title;
    readonly Element stars;
    readonly WaitStep pause = new() { Interval = 0.2f };
    readonly AnimationSequence appear;

    // The title fades in over 0.2 s. After a pause of 0.2 s the stars grow for 0.2 s, and 0.1 s later a sound is heard.
    public SequenceTests()
    {
        title = canvas.Root.Add(new Element());
        stars = canvas.Root.Add(new Element());
        appear = title.Add(new AnimationSequence
        {
            Steps =
            {
                new TweenStep { Alpha = new FromTo(0, 1), Seconds = 0.2f },
                pause,
                new TweenStep { Element = stars, Scale = new FromTo(2, 1), Seconds = 0.2f, Ease = Ease.Back() },
                new CallStep(() => seen.Add("sound")) { Join = true, Delay = 0.1f },
            },
        });
        canvas.Frame();
    }

    [Fact]
    public void Steps_follow_each_other_in_real_time_and_what_waits_stands_as_at_the_beginning()
    {
        canvas.Clock.IsPaused = true;
        appear.Play(() => seen.Add("finished"));
        canvas.Frame();
        Assert.Equal((0, 2), (title.Alpha, stars.Scale.X));

        Play(0.1f);
        Assert.Equal((0.5f, 2), (title.Alpha, stars.Scale.X), Nearly);

        Play(0.2f);
        Assert.Equal((1, 2), (title.Alpha, stars.Scale.X), Nearly);

        Play(0.22f);
        Assert.Equal(["sound"], seen);
        Assert.InRange(stars.Scale.X, 0.8f, 0.99f); // beyond the end

        Play(0.15f);
        Assert.Equal(["sound", "finished"], seen);
        Assert.Equal((1, 1), (title.Alpha, stars.Scale.X));
        Assert.False(appear.IsPlaying);
    }

    [Fact]
    public void It_turns_round_where_it_is_and_comes_back_the_same_way()
    {
        appear.Play();
        Play(0.55f);
        appear.PlayBackwards(completeFirst: false, () => seen.Add("back"));
        Play(0.45f);
        Assert.Equal((0.5f, 2), (title.Alpha, stars.Scale.X), Nearly);

        appear.PlayForward(resetFirst: false, () => seen.Add("forth"));
        Play(0.2f);
        Assert.Equal((1, 2), (title.Alpha, stars.Scale.X));

        appear.PlayBackwards(completeFirst: false);
        Play(1);
        Assert.Equal((0, 2), (title.Alpha, stars.Scale.X));
        Assert.Equal(["sound", "back", "forth"], seen);
    }

    public static TheoryData<string, Action<AnimationSequence>> WaysToFinish => new()
    {
        { "played to its end", _ => { } },
        { "started anew", sequence => sequence.Play() },
        { "turned round", sequence => sequence.PlayBackwards() },
        { "completed", sequence => sequence.Complete() },
        { "rewound", sequence => sequence.Rewind() },
        { "cleared", sequence => sequence.ClearPlayingSequence() },
        { "switched off", sequence => sequence.IsEnabled = false },
        { "hidden", sequence => sequence.Element.IsShown = false },
        { "destroyed", sequence => sequence.Element.Destroy() },
        { "paused and hidden", sequence =>
            {
                sequence.Pause();
                sequence.Element.IsShown = false;
            }
        },
    };

    [Theory]
    [MemberData(nameof(WaysToFinish))]
    public void It_tells_exactly_once_that_it_has_finished(string way, Action<AnimationSequence> finish)
    {
        appear.Play(() => seen.Add("finished"));
        Play(0.1f);
        finish(appear);
        Play(2);
        Assert.True(seen.Count(line => line == "finished") == 1, way);
    }

    [Fact]
    public void Whoever_starts_it_again_when_told_that_it_has_finished_is_told_again()
    {
        appear.Play(() => appear.Play(() => seen.Add("second")));
        Play(0.1f);
        appear.Play(() => seen.Add("third"));
        Play(2);
        Assert.Equal(["third", "sound", "second"], seen);
    }

    [Fact]
    public void A_step_can_play_its_own_sequence_again()
    {
        appear.Steps.Add(new CallStep(() =>
        {
            seen.Add("again");
            if (seen.Count < 6)
                appear.Play();
        }));
        appear.Play();
        Play(3);
        Assert.Equal(["sound", "again", "sound", "again", "sound", "again"], seen);
    }

    // A hidden one gets no time, and a flow that waits for it would never go on.
    [Fact]
    public void One_that_cannot_be_seen_keeps_nobody_waiting_and_plays_when_it_appears()
    {
        title.IsShown = false;
        appear.Play(() => seen.Add("finished"));
        Assert.Equal(["finished"], seen);

        title.IsShown = true;
        Assert.Equal(0, title.Alpha);
        Play(1);
        Assert.Equal(["finished", "sound"], seen);
        Assert.Equal(1, title.Alpha);
    }

    [Fact]
    public void A_wait_that_is_changed_after_rewinding_counts()
    {
        appear.Rewind();
        pause.Interval = -1;
        appear.PlayForward(resetFirst: false);
        Play(0.35f);
        Assert.Equal(["sound"], seen);
    }

    [Theory]
    [InlineData(true, new[] { "sound" })]
    [InlineData(false, new string[0])]
    public void Completing_shows_the_end_and_may_leave_out_what_runs_on_the_way(bool runCalls, string[] expected)
    {
        appear.Complete(runCalls);
        Assert.Equal((1, 1), (title.Alpha, stars.Scale.X));
        Assert.Equal(expected, seen);
    }

    void Play(float seconds) => canvas.Wait(seconds);

    static bool Nearly((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 0.1f && MathF.Abs(a.Item2 - b.Item2) < 0.1f;
}
