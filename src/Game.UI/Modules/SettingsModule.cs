using Engine.Audio;
using Engine.Hosting;
using Engine.Reactive;
using Game.Domain.Navigation;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Sounds;

namespace Game.UI.Modules;

/// <summary>Lets the player's settings decide how loud the game is, and whether its frames are counted.</summary>
public sealed class SettingsModule(GameHost host) : ScriptableModule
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

        var graph = await resolver.Get<PerformanceGraph>();
        var counter = host.Canvas.Add(host.Assets.Load<ViewAsset>(UiConstants.Views.FrameRate.Address).Create());
        counter.IsShown = graph.IsShown;
        Reaction.OnChange(lifetime, () => graph.IsShown, isShown => counter.IsShown = isShown);
        lifetime.Register(counter.Destroy);
    }

    void UpdateSound(bool on)
    {
        foreach (var group in Groups)
            host.Sounds.SetVolume(group, on ? 1 : 0);
    }

    // The sounds were mixed for the default.
    void UpdateVolume(float volume) => host.Sounds.MasterVolume = volume / SoundGameProperties.Volume.DefaultValue;
}
