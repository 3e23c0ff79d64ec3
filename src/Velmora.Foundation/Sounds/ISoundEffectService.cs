using Engine.Audio;
using Engine.Hosting;
using Velmora.GameProperties;

namespace Velmora.Sounds;

/// <summary>Plays short sounds that have no place in the world.</summary>
public interface ISoundEffectService
{
    /// <summary>Plays the sound of a name once, whatever else is heard.</summary>
    void PlayOneShot(string key);
}

sealed class SoundEffectService(SoundWorld sounds, GamePropertiesModel properties) : ISoundEffectService
{
    public void PlayOneShot(string key)
    {
        if (!sounds.Bank.Sounds.ContainsKey(key))
            Log.Error($"Sound - {key} was not found");
        else if (properties.Get(SoundGameProperties.Sound))
            sounds.Play(key);
    }
}
