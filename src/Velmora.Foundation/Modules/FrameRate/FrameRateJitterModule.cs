using Velmora.Cheats;
using Velmora.Ecs;
using Velmora.GameProperties;
using Velmora.Install;
using Velmora.Modules.Ecs;

namespace Velmora.Modules.FrameRate;

/// <summary>Lets testers play as if on a machine that stutters.</summary>
public sealed class FrameRateJitterModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "FrameRate Jitter";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var registration = await resolver.Get<IWorldRegistration>();
        var cheats = await resolver.Get<ICheatGamePropertiesRegistry>();
        cheats.Register(FrameRateJitterGameProperties.FpsJitterEnabled);
        registration.RegisterInstaller(static group => group.AddExistingSystem<FrameRateJitterSystem>());
    }
}

/// <summary>What testers can set.</summary>
public static class FrameRateJitterGameProperties
{
    /// <summary>Whether the game stutters.</summary>
    public static readonly BoolGamePropertyName FpsJitterEnabled = "fps_jitter";
}
