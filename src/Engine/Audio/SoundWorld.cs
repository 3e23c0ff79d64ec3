using Engine.Assets;
using Engine.Audio.Mixing;
using Engine.Audio.Recipes;
using Engine.Audio.Synth;
using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Audio;

/// <summary>Everything that can be heard: sounds of the interface, sounds that have a place in the world, and their volumes.</summary>
public sealed class SoundWorld(SceneTree scenes, SoundBank bank)
{
    /// <summary>Seconds that a sound may come late, because it was still being made.</summary>
    internal const float Patience = 0.11f;

    // What is seen comes late in a long frame, too.
    const float LongestWait = 1 / 60f;

    // A sound that starts twice within this time, in seconds, is heard once: two in step only get louder and hollow.
    const double Together = 0.025;

    // Sounds of the world differ a little in pitch each time. Those with notes hardly do: beside the music they would be sour.
    const float Looseness = 0.012f;

    // Highs of a sound that is near and in front, in Hz. Air and dust take them first.
    const float Clearest = 16000;

    // The sides are wider than the narrow screen, but nothing is on one ear alone. What is nearer than this, in metres, moves to the middle.
    const float Width = 1.3f, WidestPan = 0.8f, Near = 6;

    // As many as a battle has.
    const int UsualSounds = 128;

    readonly LiveComponents<SoundSource> sources = scenes.Track<SoundSource>();
    readonly LiveComponents<SoundCue> cues = scenes.Track<SoundCue>();
    readonly LiveComponents<SoundListener> listeners = scenes.Track<SoundListener>();
    readonly Fade[] fades = [.. Enum.GetValues<SoundGroup>().Select(_ => new Fade(1, 1, 0))];
    readonly Dictionary<Sound, double> started = new(UsualSounds);
    readonly List<LateSound> waiting = [];
    readonly HashSet<string> missing = [];
    Dice dice = new(7);
    Vector3 ears, toTheRight = Vector3.UnitX;
    double time;

    /// <summary>What the sound device plays.</summary>
    public Mixer Mixer { get; } = new();

    /// <summary>All sounds of the game.</summary>
    public SoundBank Bank => bank;

    /// <summary>Volume of everything, from 0 to 1.</summary>
    public float MasterVolume { get; set; } = 1;

    /// <summary>The volume of a group of sounds, from 0 to 1.</summary>
    public float GetVolume(SoundGroup group) => fades[(int)group].Volume;

    /// <summary>Sets the volume of a group of sounds, at once or over some seconds.</summary>
    public void SetVolume(SoundGroup group, float volume, float seconds = 0)
    {
        var now = seconds > 0 ? GetVolume(group) : volume;
        fades[(int)group] = new Fade(now, volume, MathF.Abs(volume - now) / MathF.Max(seconds, 0.001f));
    }

    /// <summary>Plays a sound that has no place: a button, a reward.</summary>
    public void Play(string sound, float volume = 1) => Play(Find(sound), new Placement(volume));

    /// <summary>Plays a sound at a point of the world. With a presence below 1 it stands behind the others, quieter and duller.</summary>
    public void PlayAt(string sound, Vector3 position, float presence = 1) => Play(Find(sound), new Placement(1, position, presence));

    /// <summary>Moves sounds with their objects and with the player's ears. It runs late in every frame, also while the game is paused.</summary>
    public void Update(float unscaledDeltaTime)
    {
        time += unscaledDeltaTime;
        for (var i = 0; i < fades.Length; i++)
            Mixer.Volumes[i] = fades[i].Advance(unscaledDeltaTime) * MasterVolume;
        var waited = MathF.Min(unscaledDeltaTime, LongestWait);
        FindEars();
        PlayWaiting(waited);
        PlayCues();
        foreach (var source in sources)
            source.Follow(this, waited);
        foreach (var voice in Mixer.Voices)
            if (voice.IsPlaying)
                Place(voice);
    }

    internal Sound? Find(string name)
    {
        if (!bank.IsRead)
            return null;
        if (bank.Sounds.TryGetValue(name, out var sound))
            return sound;
        if (missing.Add(name))
            Log.Warning($"There is no sound '{name}'{Suggestion.For(name, bank.Sounds.Keys)}");
        return null;
    }

    /// <summary>Starts a sound whose samples are there. It may find no room.</summary>
    internal Voice? Start(SoundClip clip, in Placement placement, float pitch, bool loops)
    {
        var category = clip.Sound.Category;
        if (FindRoom(category, mayPush: !loops) is not { } voice)
            return null;
        voice.Prepare(clip, loops);
        voice.Placement = placement;
        voice.Pitch = pitch * dice.Around(MathF.Min(clip.Sound.Recipe.Vary, Looseness));
        Place(voice);
        voice.Start(Mixer.Now);
        return voice;
    }

    void Play(Sound? sound, in Placement placement)
    {
        if (sound == null || started.TryGetValue(sound, out var last) && time - last < Together)
            return;
        started[sound] = time;
        var clip = sound.NextClip();
        if (clip.IsReady)
            Start(clip, placement, 1, loops: false);
        else if (bank.Hurry(sound))
            waiting.Add(new LateSound(clip, placement, Patience));
    }

    void PlayWaiting(float seconds)
    {
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var late = waiting[i] with { SecondsLeft = waiting[i].SecondsLeft - seconds };
            if (late.Clip.IsReady)
                Start(late.Clip, late.Placement, 1, loops: false);
            if (late.Clip.IsReady || late.SecondsLeft <= 0)
                waiting.RemoveAt(i);
            else
                waiting[i] = late;
        }
    }

    void PlayCues()
    {
        foreach (var cue in cues)
            if (cue.IsDue && Vector3.Distance(cue.Transform.Position, ears) <= cue.Within)
            {
                cue.IsDue = false;
                PlayAt(cue.Sound, cue.Transform.Position);
            }
    }

    // When a category is full, the voice with the least left to play makes room. Loops wait until there is some.
    Voice? FindRoom(SoundCategory category, bool mayPush)
    {
        Voice? free = null, weakest = null;
        var count = 0;
        foreach (var voice in Mixer.Voices)
            if (!voice.IsPlaying)
                free ??= voice;
            else if (voice.Category == category && !voice.IsLeaving)
            {
                count++;
                if (weakest == null || voice.Remaining < weakest.Remaining)
                    weakest = voice;
            }
        if (count < category.Voices)
            return free;
        if (!mayPush || weakest!.Loops)
            return null;
        weakest.Leave();
        return free;
    }

    void FindEars()
    {
        var place = listeners.Count > 0 ? listeners[^1].Transform : Camera.FindMain(scenes)?.Transform;
        if (place != null)
            (ears, toTheRight) = (place.Position, place.Right);
    }

    void Place(Voice voice)
    {
        var (volume, position, presence) = voice.Placement;
        var (strength, pan, brightness) = (volume, 0f, 1f);
        if (position is { } point && voice.Category.Reach is > 0 and var reach)
        {
            var way = point - ears;
            var distance = way.Length();
            strength *= presence / (1 + distance / reach);
            pan = Math.Clamp(Width * Vector3.Dot(way, toTheRight) / MathF.Max(distance, Near), -WidestPan, WidestPan);
            var highest = Clearest * presence / (1 + 2 * distance / reach);
            brightness = 1 - MathF.Exp(-MathF.Tau * highest / SoundClip.Rate);
        }
        // One channel on both sides would count twice.
        if (!voice.Category.IsStereo)
            strength *= 0.7071f;
        var (left, right) = Panning.Gains(pan);
        (voice.Left, voice.Right, voice.Brightness) = (strength * left, strength * right, brightness);
    }

    /// <summary>A sound that is still being made.</summary>
    readonly record struct LateSound(SoundClip Clip, Placement Placement, float SecondsLeft);
}
