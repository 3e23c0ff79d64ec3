/*
 * Checks sources that sit on scene objects: looping, stopping, position, playing a given clip, and
 * what happens while sounds are not made yet. Most tests add a source to the shared Stage, let
 * time pass with Hear and judge by the strength it returns. The last two build a stage whose
 * sounds are not ready and drive World.Update themselves, so that time passes without sound.
 */
using System.Numerics;

namespace Engine.Tests.Audio;

public sealed class SoundSourceTests : IDisposable
{
    const float Silence = 0.0001f;

    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_loop_goes_on_without_a_gap_until_it_is_stopped()
    {
        var source = stage.AddSource("hum");
        var first = stage.Hear(0.25f).Left;
        // One round of the hum lasts about 0.75 seconds, so these five seconds pass its seam
        // several times. A gap would pull a quarter-second measure below the 20% allowed.
        for (var i = 0; i < 20; i++)
            Assert.Equal(first, stage.Hear(0.25f).Left, first * 0.2f);
        Assert.True(source.IsPlaying);

        source.Stop();

        Assert.False(source.IsPlaying);
        // This stretch is thrown away, as the sound may need a moment to fade after Stop.
        stage.Hear(0.05f);
        Assert.True(stage.Hear(0.2f).Left < Silence);
    }

    [Fact]
    public void A_sound_that_is_no_loop_ends_by_itself_unless_the_source_repeats_it()
    {
        var source = stage.AddSource("press");
        stage.Hear(1);
        Assert.False(source.IsPlaying);

        source.Loops = true;
        source.Play();
        stage.Hear(2);

        Assert.True(source.IsPlaying);
        Assert.True(stage.Hear(0.5f).Left > 0.01f);
    }

    [Fact]
    public void A_source_is_heard_where_its_object_goes_and_ends_with_it()
    {
        var source = stage.AddSource("hum");
        source.Transform.Position = new Vector3(-15, 0, 0);
        // Heard but not measured, so that the sides can settle after the move.
        stage.Hear(0.1f);
        var (left, right) = stage.Hear(0.2f);
        Assert.True(left > right * 2);

        source.Transform.Position = new Vector3(15, 0, 0);
        stage.Hear(0.1f);
        (left, right) = stage.Hear(0.2f);
        Assert.True(right > left * 2);

        source.Object.Destroy();
        stage.Hear(0.05f);
        Assert.True(stage.Hear(0.2f).Right < Silence);
    }

    [Fact]
    public void A_source_plays_any_recording()
    {
        var source = stage.AddSource("");
        Assert.False(source.IsPlaying);

        source.Play(stage.Bank.Sounds["press"].Clips[0]);

        Assert.True(source.IsPlaying);
        Assert.True(stage.Hear(0.1f).Left > 0.01f);
    }

    [Theory]
    [InlineData(60, 0.08f, true)]
    [InlineData(240, 0.08f, true)]
    [InlineData(60, 0.15f, false)]
    [InlineData(240, 0.15f, false)]
    public void A_sound_that_is_still_being_made_may_come_a_moment_late(int framesPerSecond, float seconds, bool isHeard)
    {
        using var slow = new Stage(isReady: false);
        slow.AddSource("shot");
        // The limit is one of time, not of frames: 20 updates at 240 per second are 0.083 seconds
        // and the shot is still heard, while 9 updates at 60 are 0.15 seconds and it is dropped.
        for (var frame = 0; frame < seconds * framesPerSecond; frame++)
            slow.World.Update(1f / framesPerSecond);

        slow.MakeSounds();

        Assert.Equal(isHeard, slow.Hear(0.1f).Left > Silence);
    }

    [Fact]
    public void Music_plays_on_where_there_is_no_sound_at_all()
    {
        using var silent = new Stage(isReady: false);
        var music = silent.AddSource("theme");
        var shot = silent.AddSource("shot");

        // Only Update runs here and no sound is ever made, so the music must keep its place by
        // time alone, while the shot is given up.
        for (var i = 0; i < 100; i++)
            silent.World.Update(1 / 60f);

        Assert.True(music.IsPlaying);
        Assert.False(shot.IsPlaying);
    }
}
