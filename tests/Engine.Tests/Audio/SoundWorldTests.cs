/*
 * Checks the sound world as a game uses it: sounds played by name or at a place, the listener,
 * group volumes, music that gives way, silencing, recording and allocation. Plays are only asked
 * for; they are heard once World.Update and Mixer.Fill have run, which Stage.Hear does frame by
 * frame. Hear returns the strength on each side, while HearHighs measures how fast the samples
 * change, which tells pitch and music from a low blast. The tests of timing and recording drive
 * the world by hand.
 */
using System.Numerics;
using Engine.Audio;
using Engine.Scenes;

namespace Engine.Tests.Audio;

public sealed class SoundWorldTests : IDisposable
{
    const float Silence = 0.0001f;

    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_button_is_heard_in_the_middle_and_ends()
    {
        stage.World.Play("press");

        var (left, right) = stage.Hear(0.2f);
        Assert.True(left > 0.01f);
        // Equal sides show that a sound without a place is not turned towards one ear.
        Assert.Equal(left, right, 0.001f);
        stage.Hear(0.3f);
        Assert.True(stage.Hear(0.2f).Left < Silence);
    }

    [Fact]
    public void Two_equal_sounds_at_once_are_heard_once()
    {
        stage.World.Play("press");
        // Half a second outlasts the press of 300 ms, so the next measure starts from silence.
        var one = stage.Hear(0.5f).Left;

        stage.World.Play("press");
        stage.World.Play("press");

        Assert.Equal(one, stage.Hear(0.5f).Left, 0.0001f);
    }

    // Two shots hit the same wall in the same frame.
    [Fact]
    public void What_is_not_heard_takes_no_turn_of_a_recording()
    {
        var heights = new float[4];
        for (var i = 0; i < heights.Length; i++)
        {
            stage.World.PlayAt("knock", Vector3.Zero);
            stage.World.PlayAt("knock", Vector3.Zero);
            // The knock has two recordings of different pitch that alternate. The second knock of
            // a frame is not heard; if it still took a turn, each round would use up both and the
            // same recording would sound every time, giving ratios near 1 below.
            heights[i] = HearHighs(0.5f);
        }

        Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.NotInRange(pair.Second / pair.First, 0.7f, 1.4f));
    }

    [Fact]
    public void Notes_stay_in_tune_where_other_sounds_vary()
    {
        var heights = new float[4];
        for (var i = 0; i < heights.Length; i++)
        {
            stage.World.PlayAt("chime", Vector3.Zero);
            // The chime has the same variation as the knock, but its pitch is written as the note
            // G4 and not as a number, so its recordings must agree within 2%.
            heights[i] = HearHighs(0.5f);
        }

        Assert.All(heights, height => Assert.Equal(heights[0], height, heights[0] * 0.02f));
    }

    [Fact]
    public void Sounds_keep_the_rhythm_of_the_game_although_the_device_asks_for_much_at_once()
    {
        // All three are counted in samples, except framesBetween, which counts game frames: one
        // press every 30 frames, or half a second.
        const int frame = SoundClip.Rate / 60, framesBetween = 30, millisecond = SoundClip.Rate / 1000;
        var clock = new SampleClock();
        stage.World.Mixer.Clock = clock;
        var piece = new float[2048 * 2];
        // Silence starts at a full frame, so that the first sample that sounds counts as a
        // beginning.
        var (heard, silence) = (0, frame);
        var beginnings = new List<int>();
        for (var i = 0; i < 600; i++)
        {
            // The clock moves on before the press, so that each press falls on the time of its own
            // frame.
            clock.Samples += frame;
            if (i % framesBetween == 0)
                stage.World.Play("press");
            stage.World.Update(1 / 60f);
            // Plays the part of a device that takes 2048 samples at a time: nothing is fetched
            // until the clock has passed a whole piece. The array is twice as long, as left and
            // right alternate.
            if (heard + piece.Length / 2 > clock.Samples)
                continue;
            stage.World.Mixer.Fill(piece);
            for (var at = 0; at < piece.Length; at += 2, heard++)
            {
                // A beginning is a sample that sounds after at least a frame of silence. The zero
                // crossings within a tone are far shorter and don't count.
                if (piece[at] != 0 && silence >= frame)
                    beginnings.Add(heard);
                silence = piece[at] == 0 ? silence + 1 : 0;
            }
        }

        // The mixer learns from the first piece how the device asks, so the first gap doesn't count.
        var gaps = beginnings.Zip(beginnings.Skip(1), (one, next) => next - one).Skip(1).ToArray();
        // 600 frames hold 20 presses, which leave at most 18 gaps once the first is skipped. The
        // check keeps the next line from passing on an empty array.
        Assert.True(gaps.Length > 15);
        // Sounds that began only at the edge of a piece would be off by up to 2048 samples, far
        // more than the millisecond allowed.
        Assert.All(gaps, gap => Assert.InRange(gap, framesBetween * frame - millisecond, framesBetween * frame + millisecond));
    }

    [Fact]
    public void A_shot_is_heard_from_where_it_falls()
    {
        var near = Shoot(new Vector3(0, 0, 5));
        var far = Shoot(new Vector3(0, 0, 50));
        var beside = Shoot(new Vector3(20, 0, 5));

        Assert.True(near.Left > far.Left * 2);
        Assert.True(beside.Right > beside.Left * 2);
        // The ear turned away still hears something: a place to the side weakens it but doesn't
        // mute it.
        Assert.True(beside.Left > Silence);
    }

    [Fact]
    public void The_ears_are_where_the_listener_is()
    {
        var listener = new SceneObject("Ears", stage.Scenes.Root);
        listener.Add<SoundListener>();
        listener.Transform.Place(new Vector3(100, 0, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI)); // looks back

        // The shot lies 10 to the right of the listener in the world, but since the listener is
        // turned by half a circle, that is its left.
        var (left, right) = Shoot(new Vector3(110, 0, 0));

        Assert.True(left > right * 2);
    }

    [Fact]
    public void Groups_have_volumes_that_fade()
    {
        stage.AddSource("hum");
        var full = stage.Hear(1).Left;

        stage.World.SetVolume(SoundGroup.Ambience, 0, seconds: 1);
        var fading = stage.Hear(1).Left;
        var gone = stage.Hear(0.5f).Left;
        stage.World.SetVolume(SoundGroup.Ambience, 1);

        // Measured while the fade runs: a linear one gives about 0.58 of the full strength. A
        // sudden cut would fall below the range and a missing fade above it.
        Assert.InRange(fading, full * 0.2f, full * 0.9f);
        Assert.True(gone < Silence);
        Assert.Equal(full, stage.Hear(1).Left, full * 0.1f);
    }

    [Fact]
    public void A_variation_of_a_song_changes_only_what_its_page_names()
    {
        var theme = stage.AddSource("theme");
        var (left, right) = stage.Hear(1);
        Assert.Equal(left, right, left * 0.1f);
        // The theme must be gone before its variation is measured, or its right side would be
        // heard too.
        theme.Stop();
        stage.Hear(0.5f);

        stage.AddSource("theme_from_left");
        (left, right) = stage.Hear(1);
        // The variation's page has no pattern of its own, so a strong left side also proves that
        // the notes came over from the theme.
        Assert.True(left > 0.01f && right < left * 0.5f);
    }

    [Fact]
    public void Music_steps_back_for_a_blast()
    {
        stage.AddSource("theme");
        stage.Hear(2);
        var alone = HearHighs(0.3f);

        stage.World.PlayAt("boom", Vector3.Zero);
        var under = HearHighs(0.3f);
        // Long enough for the blast to end and the music to come back. The last check allows 30%,
        // as it hears another stretch of the song.
        stage.Hear(3);

        Assert.True(under < alone * 0.7f);
        Assert.Equal(alone, HearHighs(0.3f), alone * 0.3f);
    }

    [Fact]
    public void While_the_game_is_put_away_everything_stands_still()
    {
        stage.World.Play("press");
        stage.World.Mixer.IsSilenced = true;
        stage.Hear(0.1f);
        // Exactly zero, for longer than the press lasts. Had it gone on unheard, nothing would be
        // left of it afterwards.
        Assert.Equal(0, stage.Hear(2).Left);

        stage.World.Mixer.IsSilenced = false;

        // The threshold is lower than elsewhere, since part of the press may be spent before the
        // silence sets in.
        Assert.True(stage.Hear(0.2f).Left > 0.005f);
    }

    [Fact]
    public void A_sound_that_would_come_too_late_is_left_out()
    {
        using var early = new Stage(isReady: false);
        early.World.Play("press");
        var music = early.AddSource("theme");
        early.Hear(0.5f);
        early.MakeSounds();
        Assert.True(music.IsPlaying);

        // With the music muted, anything still heard could only be the late press.
        music.Volume = 0;

        Assert.Equal(0, early.Hear(0.5f).Left);
        music.Volume = 1;
        Assert.True(early.Hear(0.5f).Left > 0.01f);
    }

    [Fact]
    public void An_unknown_sound_harms_nobody()
    {
        stage.World.Play("prss");

        Assert.Equal(0, stage.Hear(0.1f).Left);
    }

    [Fact]
    public void What_is_heard_can_be_recorded()
    {
        var path = Path.GetTempFileName();
        using var silent = new Stage(isReady: false);
        using (var recorder = new SoundRecorder(silent.World, path))
        {
            // This stage never calls MakeSounds, yet the file must hold sound at the end, so
            // recording has to bring about the making of what it needs.
            silent.World.Play("press");
            for (var i = 0; i < 30; i++)
            {
                silent.World.Update(1 / 60f);
                recorder.Listen(1 / 60.0);
            }
        }

        // Read only after the recorder's block has ended, when the file is complete.
        var file = File.ReadAllBytes(path);
        File.Delete(path);
        Assert.Equal("RIFF"u8, file.AsSpan(0, 4));
        // Offset 40 of a plain WAV header holds the size of the data: half a second at four bytes
        // per sample frame, give or take two frames. The samples start at 44.
        Assert.Equal(SoundClip.Rate / 2 * 4, BitConverter.ToInt32(file, 40), 8f);
        Assert.Contains(file.Skip(44), sample => sample != 0);
    }

    [Fact]
    public void Playing_allocates_nothing()
    {
        stage.AddSource("hum");
        stage.AddSource("theme");
        // A first round lets code be compiled and buffers grow, so that the second shows only what
        // each frame costs. Other threads are not counted.
        PlaySomeFrames();
        var before = GC.GetAllocatedBytesForCurrentThread();

        PlaySomeFrames();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    (float Left, float Right) Shoot(Vector3 place)
    {
        stage.World.PlayAt("shot", place);
        return stage.Hear(0.5f);
    }

    void PlaySomeFrames()
    {
        for (var i = 0; i < 60; i++)
        {
            stage.World.Play("press");
            stage.World.PlayAt("shot", new Vector3(i, 0, 5));
            stage.Hear(1 / 30f);
        }
    }

    // The blast is low, the music is high: what changes from sample to sample is music.
    float HearHighs(float seconds)
    {
        // Adds up the squared steps between neighbouring left samples. At equal strength a tone of
        // 600 Hz steps ten times as far as one of 60 Hz. The sum is not divided by the time, so
        // only measures of equal length can be compared.
        var block = new float[SoundClip.Rate / 60 * 2];
        var (sum, last) = (0f, 0f);
        for (var i = 0; i < seconds * 60; i++)
        {
            stage.World.Update(1 / 60f);
            stage.World.Mixer.Fill(block);
            for (var at = 0; at < block.Length; at += 2)
            {
                sum += (block[at] - last) * (block[at] - last);
                last = block[at];
            }
        }
        return MathF.Sqrt(sum);
    }

    /// <summary>A clock that counts samples.</summary>
    sealed class SampleClock : TimeProvider
    {
        public long Samples { get; set; }

        /// <summary>
        /// One tick is one sample, so game time and heard samples can be compared directly.
        /// </summary>
        public override long TimestampFrequency => SoundClip.Rate;

        public override long GetTimestamp() => Samples;
    }
}
