/*
 * Builds a complete sound setup from recipes in the code: temporary content, a bank, a scene tree
 * and a world over both. Tests add sources or play through World, then call Hear, which moves the
 * game and fetches the mixed sound frame by frame. Unless isReady is false, the constructor waits
 * until all sounds are made; otherwise the test calls MakeSounds when it wants them.
 */
using Engine.Audio;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Audio;

/// <summary>A place with a few plain sounds, and somebody who listens.</summary>
public sealed class Stage : IDisposable
{
    const string Sounds = """
        category interface group=interface loud=-20 stereo=yes
        category world     loud=-20 reach=10
        category toy       loud=-20 reach=10 variants=2 vary=50%
        category blast     loud=-14 reach=20 duck=12
        category engine    group=ambience loud=-20 reach=10
        category music     group=music stereo=yes
        interface press
          sine hz=440 decay=300ms
        world shot
          noise decay=300ms
        toy knock
          sine hz=400 decay=300ms
        toy chime
          sine hz=G4 decay=300ms
        blast boom
          sine hz=60 decay=600ms
        engine hum loop=yes
          saw hz=110 attack=1ms hold=700ms decay=50ms
          mix room=street:.3
        instrument organ
          sine hz=x1 release=20ms sustain=1
        """;

    // High over the blast, so that one can be told from the other.
    const string Song = """
        song theme bpm=240 loud=-20 room=tight
        channel organ db=-20 low=C6
        pattern one
          chords C
          organ c--- c--- c--- c---
        order one one one one one one one one
        """;

    /// <summary>
    /// Changes only the channel's pan and takes everything else from the theme.
    /// </summary>
    const string Variation = """
        song theme_from_left from=theme room=tight
        channel organ db=-20 low=C6 pan=-1
        """;

    readonly TemporaryContent content = new TemporaryContent()
        .With("sounds/Sounds.sounds", Sounds)
        .With("sounds/Theme.song", Song)
        .With("sounds/Left.song", Variation);
    /// <summary>
    /// One game frame of sound, left and right alternating. It is used again for each frame, so
    /// that hearing allocates nothing.
    /// </summary>
    readonly float[] frame = new float[SoundClip.Rate / 60 * 2];

    public Stage(string? cacheFolder = null, bool isReady = true)
    {
        Bank = new SoundBank(content.Open(), cacheFolder);
        // A slip in the recipes above fails here, not later as a puzzling silence.
        Assert.Empty(Bank.Faults);
        World = new SoundWorld(Scenes, Bank);
        if (isReady)
            MakeSounds();
    }

    public SceneTree Scenes { get; } = new();

    public SoundBank Bank { get; }

    public SoundWorld World { get; }

    public void MakeSounds()
    {
        Bank.Start();
        Assert.True(SpinWait.SpinUntil(() => Bank.IsComplete, TimeSpan.FromSeconds(30)));
    }

    /// <summary>Lets time pass and says how strong the sound was on each side.</summary>
    public (float Left, float Right) Hear(float seconds)
    {
        float left = 0, right = 0;
        // Cut down to whole frames, so 0.25 seconds are 15. At least one frame is needed, or the
        // division below is zero by zero.
        var frames = (int)(seconds * 60);
        for (var i = 0; i < frames; i++)
        {
            // Update comes before Fill, so that what was just played can get into this frame's
            // sound.
            World.Update(1 / 60f);
            World.Mixer.Fill(frame);
            for (var at = 0; at < frame.Length; at += 2)
                (left, right) = (left + frame[at] * frame[at], right + frame[at + 1] * frame[at + 1]);
        }
        var count = frames * frame.Length / 2;
        // The root of the mean square over all frames, which makes stretches of different length
        // comparable.
        return (MathF.Sqrt(left / count), MathF.Sqrt(right / count));
    }

    public SoundSource AddSource(string sound)
    {
        var item = new SceneObject(sound, Scenes.Root);
        return item.Add(new SoundSource { Sound = sound });
    }

    public void Dispose()
    {
        // The bank ends first, as the content then deletes the folder it was opened on.
        Bank.Dispose();
        content.Dispose();
    }
}
