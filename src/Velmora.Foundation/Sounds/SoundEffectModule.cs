using Engine.Audio;
using Engine.Canvas;
using Engine.Reactive;
using Engine.Tasks;
using Velmora.Install;

namespace Velmora.Sounds;

/// <summary>Provides short sounds, and has the interface heard.</summary>
public sealed class SoundEffectModule(SoundWorld sounds, CanvasRoot canvas) : ScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<ISoundEffectService>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await Wait.Until(() => sounds.Bank.IsRead);
        var service = await resolver.Register<ISoundEffectService>().ToAsync<SoundEffectService, SoundWorld>(sounds);
        InterfaceSounds.Initialize(await resolver.Get<Lifetime>(), canvas, service);
    }
}
