/*
 * Listens to what the mixer really puts out, to check that sound and music can be switched off and
 * that tracks fade one after the other. The sounds are plain sine tones, so Hear can tell the
 * tracks apart by pitch. Hear runs frames for a while and judges only the last one, while Volume
 * gives the level of the music group at that moment. The constructor waits until the bank has made
 * all sounds, as a test would otherwise hear silence.
 */
using Engine.Audio;
using Velmora.GameProperties;
using Velmora.Sounds;

namespace Velmora.Foundation.Tests.Sounds;

public sealed class SoundTests : IDisposable
{
    const string Sounds = """
        category interface group=interface loud=-20 stereo=yes
        category music     group=music loud=-20 stereo=yes
        interface press
          sine hz=440 decay=300ms
        music hub loop=yes
          sine hz=220 attack=1ms hold=900ms decay=50ms
        music battle loop=yes
          sine hz=880 attack=1ms hold=900ms decay=50ms
        """;

    readonly TestApplication app = new(("sounds/Sounds.sounds", Sounds));
    /// <summary>
    /// The samples of a sixtieth of a second, left and right in turn.
    /// </summary>
    readonly float[] frame = new float[SoundClip.Rate / 60 * 2];

    public SoundTests()
    {
        app.Start(new SoundEffectModule(app.Host.Sounds, app.Host.Canvas), new SoundTrackModule(app.Host.Sounds, app.Host.Scenes));
        app.Host.Sounds.Bank.Start();
        // The bank is waited for in real time, without running frames.
        Assert.True(SpinWait.SpinUntil(() => app.Host.Sounds.Bank.IsComplete, TimeSpan.FromSeconds(30)));
    }

    ISoundTrackService Music => app.Get<ISoundTrackService>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_player_who_wants_no_sounds_hears_none()
    {
        app.Get<ISoundEffectService>().PlayOneShot("press");
        // The press is 440 Hz, which Hear would call "hub", so only silence or no silence is
        // compared.
        Assert.NotEqual("", Hear(0.1));
        // Lets the first press, with its decay of 300 ms, die away, so that it can't be mistaken
        // for the second.
        Hear(1);

        app.Execute(new SetBoolGamePropertyCommand(SoundGameProperties.Sound, false));
        app.Get<ISoundEffectService>().PlayOneShot("press");
        Assert.Equal("", Hear(0.1));
    }

    [Fact]
    public void A_piece_of_music_fades_out_before_the_next_one_fades_in()
    {
        Music.PlayTrack("hub");
        Assert.Equal("hub", Hear(4));
        Assert.Equal(1, Volume);

        Music.PlayTrack("battle");
        // After three seconds the old piece is still the one heard, but almost faded out. Two
        // seconds later the new one is on its way up.
        Assert.Equal("hub", Hear(3));
        Assert.InRange(Volume, 0.05f, 0.2f);
        Assert.Equal("battle", Hear(2));
        Assert.InRange(Volume, 0.3f, 0.6f);

        // Stopping a track that is no longer the current one leaves the current one alone.
        Music.StopTrack("hub");
        Assert.Equal("battle", Hear(0.5));
        Music.StopTrack("battle");
        Hear(0.1);
        Assert.Equal("", Hear(0.5));
    }

    [Fact]
    public void Whoever_turns_back_on_the_way_hears_the_old_piece_again()
    {
        Music.PlayTrack("hub");
        Hear(4);
        // Two seconds are too few for hub to fade out, so the change is called back halfway.
        // Battle must not come through later, and the volume must return to 1.
        Music.PlayTrack("battle");
        Hear(2);
        Music.PlayTrack("hub");
        Hear(4);
        Assert.Equal("hub", Hear(1));
        Assert.Equal(1, Volume);
    }

    [Fact]
    public void Music_can_be_off_while_the_place_changes()
    {
        Music.PlayTrack("hub");
        Hear(4);
        Music.PlayTrack("battle");
        Hear(1);
        // Switched off in the middle of the change, while hub is still fading out. The service has
        // to remember that battle is wanted.
        app.Execute(new SetBoolGamePropertyCommand(SoundGameProperties.Music, false));
        Hear(4);
        Assert.Equal("", Hear(1));

        app.Execute(new SetBoolGamePropertyCommand(SoundGameProperties.Music, true));
        Hear(0.1);
        Assert.Equal("battle", Hear(0.5));
        // Switched on again, the music is at full volume after 0.6 seconds, without the slow fade
        // of a change.
        Assert.Equal(1, Volume);
    }

    float Volume => app.Host.Sounds.GetVolume(SoundGroup.Music);

    /// <summary>Lets time pass and names what is heard at the end of it by its height.</summary>
    string Hear(double seconds)
    {
        // Each frame of time takes one buffer from the mixer, so that sound and clock go forward
        // together. Each buffer overwrites the last, and only the final one is judged.
        for (var end = app.Host.Clock.UnscaledTime + seconds; app.Host.Clock.UnscaledTime < end;)
        {
            app.Host.Frame();
            app.Host.Sounds.Mixer.Fill(frame);
        }
        if (frame.Max() < 0.0001f)
            return "";
        var crossings = 0;
        // Steps by two to stay on the left channel. A tone crosses zero twice in each period: 220
        // Hz gives about 7 crossings in this time and 880 Hz about 29, so 20 lies well between
        // them.
        for (var i = 2; i < frame.Length; i += 2)
            if (frame[i - 2] < 0 != frame[i] < 0)
                crossings++;
        return crossings > 20 ? "battle" : "hub"; // in a sixtieth of a second
    }
}
