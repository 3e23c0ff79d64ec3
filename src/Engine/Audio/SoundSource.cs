using Engine.Audio.Mixing;
using Engine.Scenes;

namespace Engine.Audio;

/// <summary>Plays one sound at a time where its object is: an engine, the wind, the music.</summary>
public sealed class SoundSource : Component
{
    SoundClip? clip;
    Voice? voice;
    int ticket;
    float waited;

    /// <summary>Name of the sound that the source plays by itself.</summary>
    public string Sound { get; set; } = "";

    /// <summary>Whether the sound begins as soon as the source is live.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Whether the sound is repeated until it is stopped. Sounds that are made as loops always are.</summary>
    public bool Loops { get; set; }

    /// <summary>Strength from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Speed and height of the sound: 2 is an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>How much of the second half of a band is heard, from 0 to 1. In a fight it follows the danger.</summary>
    public float Extra { get; set; } = 1;

    /// <summary>Whether the source has something to play. This holds on machines without sound, too.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Plays the source's own sound from its beginning.</summary>
    public void Play()
    {
        Stop();
        IsPlaying = Sound != "";
    }

    /// <summary>Plays a recording from its beginning.</summary>
    public void Play(SoundClip recording)
    {
        Stop();
        clip = recording;
        IsPlaying = true;
    }

    /// <summary>Ends the sound.</summary>
    public void Stop()
    {
        if (voice?.Ticket == ticket)
            voice.Leave();
        (voice, clip, waited) = (null, null, 0);
        IsPlaying = false;
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        if (PlaysAtOnce && !IsPlaying)
            Play();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => Stop();

    /// <summary>Keeps the voice where the object is, and as the source wants it.</summary>
    internal void Follow(SoundWorld world, float seconds)
    {
        if (!IsPlaying)
            return;
        if (voice == null)
            Begin(world, seconds);
        else if (voice.Ticket != ticket || !voice.IsPlaying)
            Stop();
        if (voice == null)
            return;
        (voice.Pitch, voice.Extra) = (Pitch, Extra);
        voice.Placement = new Placement(Volume, Transform.Position);
    }

    void Begin(SoundWorld world, float seconds)
    {
        if (!world.Bank.IsRead)
            return;
        clip ??= world.Find(Sound)?.NextClip();
        if (clip == null)
        {
            Stop();
            return;
        }
        var loops = Loops || clip.Sound.Recipe.Loops;
        if (clip.IsReady)
            voice = world.Start(clip, new Placement(Volume, Transform.Position), Pitch, loops);
        else
            world.Bank.Hurry(clip.Sound);
        if (voice != null)
            ticket = voice.Ticket;
        else if (!loops && (waited += seconds) > SoundWorld.Patience)
            Stop();
    }
}
