using Engine.Audio;
using Engine.Reactive;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Sounds;

namespace Game.UI.Modules;

/// Lets the player's settings decide how loud the game is.
public sealed class SettingsModule(SoundWorld sounds) : ScriptableModule
{
    // Music has a switch of its own.
    static readonly SoundGroup[] Groups = [SoundGroup.Effects, SoundGroup.Ambience, SoundGroup.Interface, SoundGroup.Voice];

    public override void Setup(ModuleSetup module) { }

    public override async Task Install(Resolver resolver)
    {
        var lifetime = await resolver.Get<Lifetime>();
        var properties = await resolver.Get<GamePropertiesModel>();
        Reaction.OnChange(lifetime, () => properties.Get(SoundGameProperties.Sound), UpdateSound);
        Reaction.OnChange(lifetime, () => properties.Get(SoundGameProperties.Volume), UpdateVolume);
    }

    void UpdateSound(bool on)
    {
        foreach (var group in Groups)
            sounds.SetVolume(group, on ? 1 : 0);
    }

    // The sounds were mixed for the default.
    void UpdateVolume(float volume) => sounds.MasterVolume = volume / SoundGameProperties.Volume.DefaultValue;
}
