using Engine.Audio;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tasks;
using Velmora.GameProperties;

namespace Velmora.Sounds;

/// <summary>Fades the old piece out before the new one fades in.</summary>
sealed class SingleSoundTrackService : ISoundTrackService
{
    const float TRANSITION_DURATION = 3.5f;
    const string AUDIO_SOURCE_NAME = "Sound Track Source";

    readonly SoundWorld sounds;
    readonly GamePropertiesModel properties;
    readonly SoundSource audioSource;

    // What plays, and what was asked for last. They differ while the old piece fades out.
    string? playedTrack;
    string? currentTrack;
    int transitions;

    public SingleSoundTrackService(Lifetime lifetime, GamePropertiesModel properties, SoundWorld sounds, SceneTree scenes)
    {
        (this.properties, this.sounds) = (properties, sounds);
        audioSource = new SceneObject(AUDIO_SOURCE_NAME, scenes.Root).Add<SoundSource>();
        Reaction.OnChange(lifetime, () => properties.Get(SoundGameProperties.Music), _ => SetVolume(TargetVolume));
    }

    public float Intensity
    {
        get => audioSource.Extra;
        set => audioSource.Extra = value;
    }

    float TargetVolume => playedTrack == currentTrack && properties.Get(SoundGameProperties.Music) ? 1 : 0;

    public void PlayTrack(string key)
    {
        if (!sounds.Bank.Sounds.ContainsKey(key))
            Log.Error($"Sound - {key} was not found");
        else if (key != currentTrack)
            ChangeTo(key).Forget();
    }

    public void StopTrack(string key)
    {
        if (key != currentTrack)
            return;
        transitions++;
        audioSource.Stop();
        playedTrack = currentTrack = null;
    }

    async Task ChangeTo(string key)
    {
        var transition = ++transitions;
        currentTrack = key;
        SetVolume(TargetVolume, TRANSITION_DURATION);
        if (playedTrack == key)
            return;
        if (playedTrack != null)
            await Wait.RealSeconds(TRANSITION_DURATION);
        if (transition != transitions)
            return; // the player is somewhere else by now
        playedTrack = key;
        audioSource.Play(sounds.Bank.Sounds[key].NextClip());
        SetVolume(0);
        SetVolume(TargetVolume, TRANSITION_DURATION);
    }

    void SetVolume(float volume, float seconds = 0) => sounds.SetVolume(SoundGroup.Music, volume, seconds);
}
