using Engine.Audio;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tasks;
using Velmora.GameProperties;
using Velmora.Install;

namespace Velmora.Sounds;

/// <summary>Provides the music.</summary>
public sealed class SoundTrackModule(SoundWorld sounds, SceneTree scenes) : ScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<ISoundTrackService>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await Wait.Until(() => sounds.Bank.IsRead);
        var (lifetime, properties) = (await resolver.Get<Lifetime>(), await resolver.Get<GamePropertiesModel>());
        resolver.Register<ISoundTrackService>().To(new SingleSoundTrackService(lifetime, properties, sounds, scenes));
    }
}
